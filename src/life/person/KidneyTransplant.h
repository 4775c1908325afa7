#pragma once

// The player gives a kidney to the father: a goodbye at home, the operation, and
// a visit to both in the hospital. Between the scenes nothing is decided.
class KidneyTransplant {
public:
    KidneyTransplant() = delete;

    static void recover(); // after the last scene
};
