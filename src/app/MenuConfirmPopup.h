#pragma once
#include "stage/Container.h"

#include <functional>

class Quad;
class TextField;
class VeloButton;

// Asks the player one question, or tells one thing.
class MenuConfirmPopup : public Container {
public:
    static constexpr int TYPE_OK_BACK = 0;
    static constexpr int TYPE_YES_NO = 1;

    explicit MenuConfirmPopup(int type = TYPE_OK_BACK);

    // Asks. If it is up already, the new question takes the place of the old
    // one. It has closed before an answer runs, so an answer may ask again.
    void setData(const std::string& text, std::function<void()> onConfirm = {}, std::function<void()> onBack = {});
    void tell(const std::string& text, std::function<void()> onConfirm = {}); // there is nothing to decide
    void modifyTextHeight(double height); // only until the next question

    void hide(); // unanswered
    bool isUp() const { return stage() != nullptr; }

private:
    void answer(bool isConfirmed);
    void onConfirm() { answer(true); }
    void onBack() { answer(false); }

    std::shared_ptr<Quad> _overlay;
    std::shared_ptr<DisplayObject> _frame;
    std::shared_ptr<TextField> _text;
    std::shared_ptr<VeloButton> _btnConfirm, _btnBack;
    std::function<void()> _confirmed, _declined;
};
