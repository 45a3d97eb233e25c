#pragma once

#include "framework/adv/message/ADVMessageManager.h"

// Shows the messages of a story, and counts in ADVStarterQZV::ReadPages how many of them the player has read.
class ADVMessageManagerQZV : public Orvel::ADV::ADVMessageManager {
public:
    Task<> ShowMessageAsync(std::string message, Action onCancel = {}, Action onFinish = {}) override;
};
