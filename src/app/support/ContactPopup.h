#pragma once

#include "app/support/SupportPromptBase.h"

namespace Engine {
class Label;
}

// Opens the web form of the support, for questions and opinions.
class ContactPopup : public SupportPromptBase {
public:
    // The task ends when the popup has opened. `subject` cannot be passed to the web form, so the popup tells the
    // player to enter it there.
    Task<> ShowAsync(std::string subject);
    Task<> ShowAsync() override;

private:
    // The parent of the label is hidden if there is no subject.
    Wired<Label> _subject{this, "_subject"};
};
