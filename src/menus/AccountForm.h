#pragma once
#include "online/Parse.h"
#include "velos/Popup.h"

class Picker;
class StageNativeText;
class VeloButton;

// A form over the main menu, whose answers go to the accounts. Each showing is a
// new form; it keeps what was typed until it has served its purpose.
class AccountForm : public Popup {
public:
    void show() override;
    void hide() override;

protected:
    static constexpr double MARGIN = 16, TOP = 40, ROW = 42;

    AccountForm(const std::string& title, double width, double height);

    // Fields and lists stand below each other in a column, each with a caption
    // above it if it has one. The keyboard leads from field to field.
    void startColumn(double x, double width, double top = TOP);
    std::shared_ptr<StageNativeText> addField(const std::string& prompt, const std::string& caption = {});
    std::shared_ptr<StageNativeText> addEmailField(
        const std::string& prompt = "Email", const std::string& caption = {});
    std::shared_ptr<StageNativeText> addPasswordField(const std::string& prompt, const std::string& caption = {});
    std::shared_ptr<Picker> addPicker(const std::string& prompt, std::vector<std::string> items,
        const std::string& firstLook = {}, const std::string& caption = {});
    std::shared_ptr<Picker> addCountryPicker(const std::string& prompt, const std::string& caption = {});
    std::shared_ptr<Picker> addBirthYearPicker(const std::string& caption = {});
    template <class Form>
    std::shared_ptr<VeloButton> addSendButton(const std::string& title, void (Form::*send)())
    {
        return addSendButton(title, [form = static_cast<Form*>(this), send] { (form->*send)(); });
    }
    std::shared_ptr<VeloButton> addBackButton(const std::string& title = "Back");

    void warn(const std::string& text);
    // For a request that is leaving: the form waits, and goes on when all is well.
    Parse::Handler whenGood(std::function<void()> goOn, std::function<std::string(const std::string&)> explain = {});

    const std::shared_ptr<Container> _paper;

private:
    std::shared_ptr<VeloButton> addSendButton(const std::string& title, std::function<void()> send);
    double placeForNext(const std::string& caption);

    double _width, _height, _columnX = MARGIN, _columnWidth, _y = TOP;
    std::shared_ptr<StageNativeText> _lastField;
    bool _hidNews = false;
};
