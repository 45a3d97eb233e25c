#pragma once

#include "core/RecordTable.h"

namespace Orvel::ADV {

// The player's settings for stories.
struct ADVUserConfig {
    float VoiceVolume = 1;
    float BgmVolume = 1;
    float SeVolume = 1;
    bool VoiceMute = false;
    bool BgmMute = false;
    bool SeMute = false;
    bool Auto = false;
    float TextSpeed = 0; // seconds per character

    static const RecordTable<ADVUserConfig>& Describe();
};

} // namespace Orvel::ADV
