#pragma once

#include "app/support/SupportPromptBase.h"

// Leads to the support's web form, for questions and opinions.
class ContactPopup : public SupportPromptBase {
public:
    // Done when it has opened. The form is opened without parameters, so the subject does not reach it.
    Task<> ShowAsync(std::string subject);
    Task<> ShowAsync() override;
};
