#pragma once

#include "app/support/SupportPromptBase.h"

namespace Engine {
class Label;
}

// Leads to the support's web form, for questions and opinions.
class ContactPopup : public SupportPromptBase {
public:
    // The task completes once the popup has opened. The web form takes no parameters, so the popup tells the player
    // which subject to enter there.
    Task<> ShowAsync(std::string subject);
    Task<> ShowAsync() override;

private:
    // Shown and hidden together with its parent.
    Wired<Label> _subject{this, "_subject"};
};
