#pragma once
#include <string>

// A formula in a table cell: "((150-50)/(500-50)*3)+2". It knows + - * / % ^,
// brackets, the functions of MathExt, and the names x, pi and e.
class Equation {
public:
    explicit Equation(std::string formula) : equation(std::move(formula)) {}

    std::string equation;

    // Not-a-number for what is no formula.
    double evaluate(double x = 0) const;
};
