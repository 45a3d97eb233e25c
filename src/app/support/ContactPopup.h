#pragma once

#include "app/support/SupportPromptBase.h"

namespace Engine {
class Label;
}

// Leads to the support's web form, for questions and opinions.
class ContactPopup : public SupportPromptBase {
public:
    // Done when it has opened. The form takes no parameters, so the prompt names the subject to be entered there.
    Task<> ShowAsync(std::string subject);
    Task<> ShowAsync() override;

private:
    // Comes and goes with its parent.
    Wired<Label> _subject{this, "_subject"};
};
