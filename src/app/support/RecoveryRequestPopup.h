#pragma once

#include "app/support/SupportPromptBase.h"

// Opens the web form of the support, for players who have lost their account.
class RecoveryRequestPopup : public SupportPromptBase {
public:
    // The task ends when the popup has opened.
    Task<> ShowAsync() override;
};
