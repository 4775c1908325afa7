#include "stage/Lettering.h"

#include "base/Log.h"
#include "base/Text.h"
#include "stage/Device.h"
#include "stage/Fonts.h"

#include <SDL_ttf.h>

#include <utility>

namespace {

constexpr int MEASURING_SIZE = 128; // pixels; large enough for every line to come out true

struct Face {
    TTF_Font* measuring;
    TTF_Font* writing;
    double scale = 1;
    double pixels = 0; // what the writing one is set to
};

// Each font that was written so far, and its files.
std::map<std::string, std::vector<Face>>& openFonts()
{
    static auto& known = *new std::map<std::string, std::vector<Face>>;
    return known;
}

// One point at so many dots an inch: the only way to a size that is no whole
// number.
void setPixels(TTF_Font* font, double pixels)
{
    const auto dots = unsigned(std::lround(std::max(pixels, 1.0) * 72));
    TTF_SetFontSizeDPI(font, 1, dots, dots);
}

TTF_Font* openFile(const std::string& path)
{
    TTF_Font* font = TTF_OpenFont(path.c_str(), MEASURING_SIZE);
    if (!font) {
        logWarning("The font " + path + " can't be read: " + TTF_GetError());
        return nullptr;
    }
    TTF_SetFontHinting(font, TTF_HINTING_LIGHT_SUBPIXEL);
    // Tamil writes some vowels before the letter that they follow, if it is told so.
    if (TTF_GlyphIsProvided32(font, U'\u0BA4'))
        TTF_SetFontScriptName(font, "Taml");
    return font;
}

std::string fileOf(const std::string& font, int number)
{
    const std::string path = "fonts/" + font + (number > 1 ? "-" + std::to_string(number) : "");
    const std::string woff = Device::gameFile(path + ".woff");
    return woff.empty() ? Device::gameFile(path + ".otf") : woff;
}

std::vector<Face> open(const std::string& name)
{
    constexpr double HIGHEST_LINE = 1.3; // times the size; what would be higher is written smaller
    if (!TTF_WasInit() && TTF_Init() != 0)
        logWarning(std::string{"No text can be written: "} + TTF_GetError());
    std::vector<Face> faces;
    for (std::string path; !(path = fileOf(name, int(faces.size()) + 1)).empty();) {
        Face face{openFile(path), openFile(path)};
        if (!face.measuring || !face.writing)
            break;
        setPixels(face.measuring, MEASURING_SIZE);
        face.scale = std::min(1.0, HIGHEST_LINE * MEASURING_SIZE / TTF_FontHeight(face.measuring));
        setPixels(face.measuring, MEASURING_SIZE * face.scale);
        faces.push_back(face);
    }
    return faces;
}

std::vector<Face>& facesOf(const std::string& name)
{
    const auto [font, isNew] = openFonts().try_emplace(name);
    std::vector<Face>& faces = font->second;
    if (isNew)
        faces = open(name);
    if (!faces.empty())
        return faces;
    if (name != Fonts::ARIAL)
        return facesOf(Fonts::ARIAL);
    if (isNew)
        logWarning("There is no font; texts stay invisible.");
    return faces;
}

Face* faceWith(char32_t letter, std::vector<Face>& faces)
{
    const auto has = [letter](const Face& face) { return TTF_GlyphIsProvided32(face.measuring, letter) != 0; };
    const auto found = std::ranges::find_if(faces, has);
    return found == faces.end() ? nullptr : &*found;
}

// Names typed by players have letters that a display font lacks. Chinese and
// Tamil ones are opened only for whoever writes them.
Face* faceForNames(char32_t letter)
{
    Face* face = faceWith(letter, facesOf(Fonts::ARIAL));
    return face ? face : faceWith(letter, facesOf(Fonts::ASIAN));
}

struct Run {
    Face* face;
    std::string text;
};

std::vector<Run> runsOf(const std::string& text, const std::string& fontName)
{
    std::vector<Run> runs;
    std::vector<Face>& faces = facesOf(fontName);
    if (faces.empty())
        return runs;
    for (const char32_t letter : toLetters(text)) {
        Face* face = letter == U' ' && !runs.empty() ? runs.back().face : faceWith(letter, faces);
        if (!face)
            face = faceForNames(letter);
        if (!face)
            face = &faces.front();
        if (runs.empty() || runs.back().face != face)
            runs.push_back({face, {}});
        runs.back().text += fromLetters({&letter, 1});
    }
    return runs;
}

}

bool Lettering::canWrite(char32_t letter)
{
    return faceForNames(letter) != nullptr;
}

double Lettering::width(const std::string& text, const std::string& fontName, double fontSize)
{
    double total = 0;
    for (const Run& run : runsOf(text, fontName)) {
        int width = 0;
        TTF_SizeUTF8(run.face->measuring, run.text.c_str(), &width, nullptr);
        total += width;
    }
    return total * fontSize / MEASURING_SIZE;
}

double Lettering::ascent(const std::string& fontName, double fontSize)
{
    const auto& faces = facesOf(fontName);
    return faces.empty() ? fontSize * 0.9 : TTF_FontAscent(faces.front().measuring) * fontSize / MEASURING_SIZE;
}

double Lettering::descent(const std::string& fontName, double fontSize)
{
    const auto& faces = facesOf(fontName);
    return faces.empty() ? fontSize * 0.2 : -TTF_FontDescent(faces.front().measuring) * fontSize / MEASURING_SIZE;
}

Bitmap Lettering::write(const std::string& text, const std::string& fontName, double fontSize, double pixelsPerPoint)
{
    const double pixels = fontSize * pixelsPerPoint;
    std::vector<SDL_Surface*> surfaces;
    std::vector<int> ascents;
    int width = 0, above = 0, below = 0;
    for (const Run& run : runsOf(text, fontName)) {
        if (std::exchange(run.face->pixels, pixels) != pixels)
            setPixels(run.face->writing, pixels * run.face->scale);
        SDL_Surface* surface = TTF_RenderUTF8_Blended(run.face->writing, run.text.c_str(), {255, 255, 255, 255});
        if (!surface)
            continue;
        surfaces.push_back(surface);
        ascents.push_back(TTF_FontAscent(run.face->writing));
        width += surface->w;
        above = std::max(above, ascents.back());
        below = std::max(below, surface->h - ascents.back());
    }
    // The line stands where the first font of the name puts it, whatever
    // others had to help.
    above = std::max(above, int(std::lround(ascent(fontName, fontSize) * pixelsPerPoint)));
    Bitmap line(width, above + below, 0x00FFFFFF);
    int x = 0;
    for (std::size_t i = 0; i < surfaces.size(); ++i) {
        SDL_Surface* surface = surfaces[i];
        for (int y = 0; y < surface->h; ++y) {
            const auto* from
                = reinterpret_cast<const uint32_t*>(static_cast<const char*>(surface->pixels) + y * surface->pitch);
            uint32_t* to = &line.at(x, above - ascents[i] + y);
            for (int column = 0; column < surface->w; ++column)
                to[column] = from[column] | 0xFFFFFF;
        }
        x += surface->w;
        SDL_FreeSurface(surface);
    }
    return line;
}

void Lettering::preload()
{
    for (const char* name : {Fonts::POETSEN, Fonts::SHAG, Fonts::CRIMSON, Fonts::ARIAL})
        facesOf(name);
}

void Lettering::close()
{
    for (const auto& [name, faces] : openFonts()) {
        for (const Face& face : faces) {
            TTF_CloseFont(face.measuring);
            TTF_CloseFont(face.writing);
        }
    }
    openFonts().clear();
    if (TTF_WasInit())
        TTF_Quit();
}
