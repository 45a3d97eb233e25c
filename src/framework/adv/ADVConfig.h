#pragma once

#include "engine/layout/DataAsset.h"

namespace Orvel::ADV {

// The settings for playing stories. The game sets them in the layout "ADVConfig". Times are in seconds, text speeds in
// seconds per character.
struct ADVConfig : DataAsset {
    Setting<std::string> StartSceneName{this, "StartSceneName", "Main"};
    Setting<std::string> InitializeSceneName{this, "InitializeSceneName", "Initialize"};
    Setting<std::string> MultipleSpeakerSeparator{this, "MultipleSpeakerSeparator", "・"};
    Setting<float> MaxTextSpeed{this, "MaxTextSpeed", 1.0f};
    Setting<float> MinTextSpeed{this, "MinTextSpeed", 0.0f};
    Setting<float> DefaultTextSpeed{this, "DefaultTextSpeed", 0.2f};
    Setting<float> AutoInterval{this, "AutoInterval", 1.0f};
    Setting<float> AutoMinWaitPerChar{this, "AutoMinWaitPerChar", 0.05f};
    Setting<float> AutoMinWaitBase{this, "AutoMinWaitBase", 1.0f};
    Setting<float> DefaultBgmFadeTime{this, "DefaultBgmFadeTime", 1.0f};
    Setting<float> DefaultSeFadeTime{this, "DefaultSeFadeTime", 0.0f};
    Setting<int> MaxTextRow{this, "MaxTextRow", 2};
    Setting<int> MaxTextLength{this, "MaxTextLength", 22};
};

} // namespace Orvel::ADV
