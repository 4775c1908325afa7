#pragma once
#include "life/clock/Chapter.h"

// The first months after school: a random event every four weeks.
class Chapter1 : public Chapter {
public:
    Chapter1();
    int totalEpisodes() const override { return 7; }
    Date getNextRandomEventDate(const Date& date) const override;
};

class Chapter2 : public Chapter {
public:
    Chapter2();
    int totalEpisodes() const override { return 4; }
    Date getNextRandomEventDate(const Date& date) const override { return date.plusMonths(8); }
};

class Chapter3 : public Chapter {
public:
    Chapter3();
    int totalEpisodes() const override { return 5; }
    Date getNextRandomEventDate(const Date& date) const override { return date.plusMonths(12); }
};

class Chapter4 : public Chapter {
public:
    Chapter4();
    int totalEpisodes() const override { return 10; }
    Date getNextRandomEventDate(const Date& date) const override { return date.plusMonths(12); }
};

class Chapter5 : public Chapter {
public:
    Chapter5();
    int totalEpisodes() const override { return 12; }
    Date getNextRandomEventDate(const Date& date) const override { return date.plusMonths(12); }
};
