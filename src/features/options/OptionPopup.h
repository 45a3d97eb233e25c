#pragma once

#include "features/options/MultiTabOptionPopup.h"

class OptionPresetPanel;
struct OptionPresetMaster;

// The settings for playing lives.
class OptionPopup : public MultiTabOptionPopup {
public:
    Task<> ShowAsync() override;

private:
    void ApplyPreset(int index);

    Wired<OptionPresetPanel> _preset{this, "_preset"};
};
