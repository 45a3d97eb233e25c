#pragma once

#include "app/support/SupportPromptBase.h"

// Leads to the support's web form, for a player who has lost an account.
class RecoveryRequestPopup : public SupportPromptBase {
public:
    // Done when it has opened.
    Task<> ShowAsync() override;
};
