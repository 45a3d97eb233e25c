#pragma once

#include "features/options/MultiTabOptionPopup.h"

// The settings for volumes, notifications, broadcasts, and the display outside of lives.
class SystemOptionPopup : public MultiTabOptionPopup {
public:
    Task<> ShowAsync() override;
};
