#pragma once

#include "app/support/SupportPromptBase.h"

namespace Engine {
class Label;
}

// Opens the web form of the support, for questions and opinions.
class ContactPopup : public SupportPromptBase {
public:
    // The task ends when the popup has opened. `subject` is only shown in the popup. It is not passed to the web
    // form.
    Task<> ShowAsync(std::string subject);
    Task<> ShowAsync() override;

private:
    // The parent of the label is hidden if there is no subject.
    Wired<Label> _subject{this, "_subject"};
};
