#pragma once
#include <string>

// A formula in a table cell: "((150-50)/(500-50)*3)+2". It knows + - * / % ^,
// brackets, the functions of MathExt, and the names x, pi and e.
struct Equation {
    std::string equation;

    // Not-a-number for what is no formula.
    double evaluate(double x = 0) const;
};
