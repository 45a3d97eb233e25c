#pragma once

#include "app/support/SupportPromptBase.h"

// Leads to the support's web form, for players who have lost their account.
class RecoveryRequestPopup : public SupportPromptBase {
public:
    // The task completes once the popup has opened.
    Task<> ShowAsync() override;
};
