#pragma once

#include "framework/adv/message/ADVMessageManager.h"

// Counts the lines that are read.
class ADVMessageManagerQZV : public Orvel::ADV::ADVMessageManager {
public:
    Task<> ShowMessageAsync(std::string message, Action onCancel = {}, Action onFinish = {}) override;
};
