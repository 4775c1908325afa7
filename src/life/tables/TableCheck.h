#pragma once
#include <string>
#include <vector>

// Reads all tables as a proof-reader would: does every event exist that
// something queues, does every page have its words, does every cell make sense?
class TableCheck {
public:
    TableCheck() = delete;

    struct Fault {
        std::string table;
        int line;
        int column; // as in the head line, from 0; -1 for the whole line
        std::string what;

        std::string text() const; // "EventDetails.tsv, line 12, cell 5: no such dialog"
    };

    static std::vector<Fault> faults();

    // For a player's eyes, when the game cannot start; empty when it can.
    static std::string message();
};
