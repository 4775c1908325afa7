#pragma once
#include "events/dialogs/Dialog.h"

class Question;

// Shows a question of the story and hands it the answer. Message, yes or no;
// whatever else may be asked has a dialog of its own. What an answer does is
// none of its business: the question knows.
class QuestionDialog : public Dialog {
public:
    // The dialog that suits the question, which is opened by that.
    static std::shared_ptr<QuestionDialog> make(const std::shared_ptr<Question>& question);

    explicit QuestionDialog(std::shared_ptr<Question> question);

    const Question& question() const { return *_question; }
    bool isSpoken() const; // a bubble rather than a panel

protected:
    QuestionDialog(std::shared_ptr<Question> question, const char* frame, int usualLines);

    void addOkButton(); // with Back beside it, if the question has a way back
    void onAnswered(); // OK is grey until it can do something

    const std::shared_ptr<Question> _question;
};
