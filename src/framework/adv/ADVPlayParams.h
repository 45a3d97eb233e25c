#pragma once

#include "framework/adv/ADVConfig.h"
#include "framework/adv/ADVUserConfig.h"

namespace Orvel::ADV {

// The settings that everything which types a text or plays a story goes by.
struct ADVPlayParams {
    static constexpr float DefaultViewSpeed = 1;

    static ADVPlayParams& Instance();

    // Seconds per character.
    float TextSpeed() const;
    // What durations are multiplied by.
    float ViewSpeed() const { return IsSkipMode ? 0 : MasterViewSpeed; }

    float MasterViewSpeed = DefaultViewSpeed;
    bool IsSkipMode = false;
    Ref<ADVConfig> Config;
    std::optional<ADVUserConfig> UserConfig;
};

} // namespace Orvel::ADV
