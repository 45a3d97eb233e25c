#pragma once

#include "assets/sound/players/BGMPlayer.h"
#include "engine/streams/Property.h"
#include "framework/adv/ADVConfig.h"
#include "framework/adv/ADVSingletonDataBase.h"
#include "framework/adv/ADVUserConfig.h"

namespace Orvel::ADV {

// The settings that everything which types a text or plays a story goes by.
struct ADVPlayParams : ADVSingletonDataBase<ADVPlayParams> {
    static constexpr float DefaultViewSpeed = 1;

    // Of the volumes it takes the values, not the subscribers.
    void CopyFrom(const ADVPlayParams& copyBase);

    // Seconds per character.
    float TextSpeed() const;
    // What durations are multiplied by.
    float ViewSpeed() const { return IsSkipMode ? 0 : MasterViewSpeed; }

    std::function<std::string(const std::string& name)> ConvertLimitedRule;
    float MasterViewSpeed = DefaultViewSpeed;
    bool IsSkipMode = false;
    // The player picks the branches of labelled conditions.
    bool IsSelectCondMode = false;
    bool PlayWithoutVoice = false;
    Ref<ADVConfig> Config;
    std::optional<ADVUserConfig> UserConfig;
    // Without one, a play has a music player of its own.
    Ref<Sound::BGMPlayer> BgmPlayer;
    Property<float> VoiceVolume;
    Property<float> SeVolume;
    Property<float> BgmVolume;
};

// How long something of that length takes just now: no time while skipping.
inline float AtViewSpeed(float seconds)
{
    return seconds * ADVPlayParams::Instance().ViewSpeed();
}

} // namespace Orvel::ADV
