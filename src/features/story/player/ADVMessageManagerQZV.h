#pragma once

#include "framework/adv/message/ADVMessageManager.h"

// Also counts the messages that the player has read, in ADVStarterQZV::ReadPages.
class ADVMessageManagerQZV : public Orvel::ADV::ADVMessageManager {
public:
    Task<> ShowMessageAsync(std::string message, Action onCancel = {}, Action onFinish = {}) override;
};
