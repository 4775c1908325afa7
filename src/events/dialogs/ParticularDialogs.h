#pragma once
#include <memory>

class Question;
class QuestionDialog;

// The few questions that show something which no other does; none for all others.
std::shared_ptr<QuestionDialog> makeParticularDialog(const std::shared_ptr<Question>& question);
