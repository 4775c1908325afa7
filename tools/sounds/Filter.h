#pragma once

constexpr int RATE = 44100; // samples a second

// Lets some pitches of one channel through and holds others back.
class Filter {
public:
    static Filter lowPass(double hertz, double q = 0.707);
    static Filter highPass(double hertz, double q = 0.707);
    // Peaks at 1, whatever its width.
    static Filter bandPass(double hertz, double q);
    static Filter highShelf(double hertz, double q, double decibels);

    double operator()(double in);
    // Takes the other filter's shape and keeps ringing.
    void turnInto(const Filter& other);

private:
    static Filter oneSided(double hertz, double q, int side);

    double _b0 = 1, _b1 = 0, _b2 = 0, _a1 = 0, _a2 = 0;
    double _z1 = 0, _z2 = 0;
};
