/*
 * Edits stereo sound in memory, measures it and encodes it as Ogg Vorbis. The methods change the
 * samples in place and take the left channel's length for both, so the two must stay equally long.
 * Loudness is measured after looping or trimming, since both change what is heard, and the gain
 * that follows from it is applied before writing.
 */
#include "Wave.h"

#include <vorbis/vorbisenc.h>

#include <algorithm>
#include <cmath>
#include <fstream>
#include <stdexcept>

void Wave::resize(std::size_t size)
{
    for (auto& channel : channels)
        channel.resize(size);
}

void Wave::mix(const Wave& other, std::size_t at, double volume)
{
    // Grows to hold the other wave's end but never shrinks: 100 samples mixed in at 50 need 150.
    if (size() < at + other.size())
        resize(at + other.size());
    for (int side = 0; side < 2; ++side)
        for (std::size_t i = 0; i < other.size(); ++i)
            channels[side][at + i] += float(other.channels[side][i] * volume);
}

void Wave::amplify(double factor)
{
    for (auto& channel : channels)
        for (float& sample : channel)
            sample = float(sample * factor);
}

void Wave::filter(const Filter& shape)
{
    for (auto& channel : channels) {
        // A fresh copy for each channel, so that nothing left in the filter by one ear is heard in
        // the other.
        Filter filter = shape;
        for (float& sample : channel)
            sample = float(filter(sample));
    }
}

void Wave::addRoom(double amount)
{
    if (amount <= 0)
        return;
    // Eight echoes of uneven length that feed themselves, smeared twice; the right
    // ear stands a little farther from the walls.
    constexpr int ECHOES[] = {1116, 1188, 1277, 1356, 1422, 1491, 1557, 1617};
    constexpr int SMEARS[] = {556, 225};
    constexpr int APART = 23;
    // Has to stay below 1, or the echoes would grow instead of dying away; an amount of 1 gives
    // 0.9.
    const double feedback = 0.7 + 0.2 * amount;
    // Makes space for the tail before anything is computed: 2.5 seconds at an amount of 1.
    resize(size() + samples(0.5 + 2 * amount));
    for (int side = 0; side < 2; ++side) {
        auto& channel = channels[side];
        std::vector<float> wet(channel.size());
        for (int length : ECHOES) {
            std::vector<float> line(length + side * APART);
            double dull = 0;
            std::size_t at = 0;
            for (std::size_t i = 0; i < channel.size(); ++i) {
                // Read before it is overwritten, so the line's length is the delay. The channel
                // itself stays dry until the end, so all echoes hear the same input.
                const float out = line[at];
                wet[i] += out;
                // Averages with what came before, so that high sounds fade faster with every
                // round, as they do off real walls.
                dull = out * 0.7 + dull * 0.3;
                line[at] = float(channel[i] + dull * feedback);
                at = (at + 1) % line.size();
            }
        }
        // Each pass scatters the echoes in time while keeping the balance of pitches, which turns
        // separate repeats into a wash.
        for (int length : SMEARS) {
            std::vector<float> line(length + side * APART);
            std::size_t at = 0;
            for (float& sample : wet) {
                const float out = line[at] - sample;
                line[at] = sample + line[at] * 0.5f;
                sample = out;
                at = (at + 1) % line.size();
            }
        }
        for (std::size_t i = 0; i < channel.size(); ++i)
            channel[i] += float(wet[i] * amount * 0.12);
    }
}

void Wave::loop(std::size_t length)
{
    for (auto& channel : channels) {
        channel.resize(std::max(channel.size(), length));
        // With a length of 100, sample 250 lands on 50. The length must not be 0; a shorter wave
        // has been padded with silence to reach it.
        for (std::size_t i = length; i < channel.size(); ++i)
            channel[i % length] += channel[i];
        channel.resize(length);
    }
}

void Wave::trim()
{
    const double silence = peak() * 0.001; // 60 dB down
    // One range for both channels, so that they stay aligned: the earliest start and the latest
    // end of either. A silent or empty wave leaves it empty and throws.
    std::size_t first = size(), last = 0;
    for (const auto& channel : channels)
        for (std::size_t i = 0; i < size(); ++i)
            if (std::abs(channel[i]) > silence) {
                first = std::min(first, i);
                last = std::max(last, i + 1);
            }
    if (first >= last)
        throw std::runtime_error("nothing to hear");
    for (auto& channel : channels) {
        // The end is cut first because both positions count from the old beginning.
        channel.resize(last);
        channel.erase(channel.begin(), channel.begin() + std::ptrdiff_t(first));
    }
    fadeOut(0.02);
}

void Wave::fadeOut(double seconds)
{
    const std::size_t length = std::min(samples(seconds), size());
    for (auto& channel : channels)
        for (std::size_t i = 0; i < length; ++i) {
            // Runs from 0 at the very last sample towards 1 further in; the curve is flat at both
            // ends and passes 0.5 halfway, so the fade has no audible corner.
            const double left = double(i) / double(length);
            channel[size() - 1 - i] *= float(left * left * (3 - 2 * left));
        }
}

double Wave::peak() const
{
    float peak = 0;
    for (const auto& channel : channels)
        for (float sample : channel)
            peak = std::max(peak, std::abs(sample));
    return peak;
}

// As broadcasters measure it: ears hear high sounds better, and pauses don't count.
double Wave::loudness(bool loudestMoment) const
{
    const std::size_t step = samples(0.1), moment = 4;
    // Holds the power of each tenth of a second, both channels summed. At least four steps exist,
    // so even an empty wave has one moment, and a very short sound is averaged with silence.
    std::vector<double> steps(std::max(size() / step + 1, moment));
    for (const auto& channel : channels) {
        Filter head = Filter::highShelf(1682, 0.707, 4), ear = Filter::highPass(38, 0.5);
        for (std::size_t i = 0; i < channel.size(); ++i) {
            const double heard = ear(head(channel[i]));
            steps[i / step] += heard * heard / double(step);
        }
    }
    std::vector<double> moments;
    // Moments of 0.4 seconds that start every 0.1, so ten steps give seven.
    for (std::size_t i = 0; i + moment <= steps.size(); ++i)
        moments.push_back((steps[i] + steps[i + 1] + steps[i + 2] + steps[i + 3]) / moment);

    // The floor keeps silence from becoming minus infinity; it comes out near -120.7.
    const auto inLufs = [](double power) { return -0.691 + 10 * std::log10(std::max(power, 1e-12)); };
    if (loudestMoment)
        return inLufs(*std::max_element(moments.begin(), moments.end()));
    const auto meanAbove = [&](double gate) {
        double sum = 0;
        int count = 0;
        for (double power : moments)
            if (inLufs(power) > gate) {
                sum += power;
                ++count;
            }
        return inLufs(count ? sum / count : 0);
    };
    // The first pass drops near silence, the second whatever lies 10 below the remaining average:
    // with -20, the gate is -30. If nothing passes -70, the second gate sinks below the floor and
    // everything counts.
    return meanAbove(meanAbove(-70) - 10);
}

void Wave::writeOgg(const std::string& path, double quality) const
{
    vorbis_info info;
    vorbis_info_init(&info);
    if (vorbis_encode_init_vbr(&info, 2, RATE, float(quality)))
        throw std::runtime_error("the encoder refuses");
    vorbis_comment comment;
    vorbis_comment_init(&comment);
    vorbis_dsp_state state;
    vorbis_analysis_init(&state, &info);
    vorbis_block block;
    vorbis_block_init(&state, &block);
    ogg_stream_state stream;
    ogg_stream_init(&stream, 1); // always the same number: the same sources, the same file

    std::ofstream file(path, std::ios::binary);
    ogg_page page;
    const auto writePages = [&](bool all) {
        // A flush forces out a page that isn't full yet; otherwise pages leave only once enough
        // has gathered.
        while (all ? ogg_stream_flush(&stream, &page) : ogg_stream_pageout(&stream, &page)) {
            file.write(reinterpret_cast<char*>(page.header), page.header_len);
            file.write(reinterpret_cast<char*>(page.body), page.body_len);
        }
    };
    ogg_packet headers[3];
    vorbis_analysis_headerout(&state, &comment, &headers[0], &headers[1], &headers[2]);
    for (ogg_packet& header : headers)
        ogg_stream_packetin(&stream, &header);
    // The format wants sound to begin on a new page after the headers.
    writePages(true);

    constexpr std::size_t CHUNK = 4096;
    // Includes the size itself, so that 8192 samples get a third, empty round that marks the end.
    for (std::size_t at = 0; at <= size(); at += CHUNK) {
        const std::size_t count = std::min(CHUNK, size() - at);
        float** buffer = vorbis_analysis_buffer(&state, int(count));
        for (int side = 0; side < 2; ++side)
            std::copy_n(channels[side].begin() + std::ptrdiff_t(at), count, buffer[side]);
        // A count of 0 tells the encoder that the sound is over, which must happen just once,
        // below.
        if (count)
            vorbis_analysis_wrote(&state, int(count));
        if (count < CHUNK)
            vorbis_analysis_wrote(&state, 0); // the end
        while (vorbis_analysis_blockout(&state, &block) == 1) {
            vorbis_analysis(&block, nullptr);
            vorbis_bitrate_addblock(&block);
            ogg_packet packet;
            while (vorbis_bitrate_flushpacket(&state, &packet)) {
                ogg_stream_packetin(&stream, &packet);
                writePages(false);
            }
        }
    }
    writePages(true);
    ogg_stream_clear(&stream);
    vorbis_block_clear(&block);
    vorbis_dsp_clear(&state);
    vorbis_comment_clear(&comment);
    vorbis_info_clear(&info);
    // Stream errors stick, so this also catches a file that didn't open or an earlier write that
    // failed.
    if (!file.flush())
        throw std::runtime_error("can't write " + path);
}
