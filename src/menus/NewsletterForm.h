/*
 * Keeps hold of the field and both buttons, because sending reads the one and changes the others.
 */
#pragma once
#include "menus/AccountForm.h"

// For money tips by mail.
class NewsletterForm : public AccountForm {
public:
    NewsletterForm();

private:
    void addLine(const std::string& text, double y, double height);
    void send();
    void onAnswer(const std::string& error);

    std::shared_ptr<StageNativeText> _email;
    std::shared_ptr<VeloButton> _btnSend, _btnLater;
};
