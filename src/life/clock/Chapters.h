#pragma once
#include "life/clock/Chapter.h"

// Venturing out: the first pay, the first budget, everything at once.
class Chapter1 : public Chapter {
public:
    Chapter1();
    int totalEpisodes() const override { return 7; }
    Date getNextRandomEventDate(const Date& date) const override;
};

// Chasing aspirations: years fly, and friends marry.
class Chapter2 : public Chapter {
public:
    Chapter2();
    int totalEpisodes() const override { return 4; }
    Date getNextRandomEventDate(const Date& date) const override { return date.plusMonths(8); }
};

// More than one: a home, a partner, children.
class Chapter3 : public Chapter {
public:
    Chapter3();
    int totalEpisodes() const override { return 5; }
    Date getNextRandomEventDate(const Date& date) const override { return date.plusMonths(12); }
};

// Coping with problems: hospital, school fees, parents who grow old.
class Chapter4 : public Chapter {
public:
    Chapter4();
    int totalEpisodes() const override { return 10; }
    Date getNextRandomEventDate(const Date& date) const override { return date.plusMonths(12); }
};

// Nothing lasts forever: what was saved, and what was said.
class Chapter5 : public Chapter {
public:
    Chapter5();
    int totalEpisodes() const override { return 12; }
    Date getNextRandomEventDate(const Date& date) const override { return date.plusMonths(12); }
};
