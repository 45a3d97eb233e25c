#pragma once

#include "features/options/MultiTabOptionPopup.h"

// All settings that are not about playing lives.
class SystemOptionPopup : public MultiTabOptionPopup {
public:
    Task<> ShowAsync() override;
};
