#pragma once

#include "features/options/MultiTabOptionPopup.h"

// The settings that are not about playing.
class SystemOptionPopup : public MultiTabOptionPopup {
public:
    Task<> ShowAsync() override;
};
