#pragma once

#include "assets/sound/players/BGMPlayer.h"
#include "engine/streams/Property.h"
#include "framework/adv/ADVConfig.h"
#include "framework/adv/ADVSingletonDataBase.h"
#include "framework/adv/ADVUserConfig.h"

namespace Orvel::ADV {

// The settings for playing stories. Other texts that are typed character by character use them too.
struct ADVPlayParams : ADVSingletonDataBase<ADVPlayParams> {
    static constexpr float DefaultViewSpeed = 1;

    // Copies all settings. The volumes keep their own subscribers, who get the copied values.
    void CopyFrom(const ADVPlayParams& copyBase);

    // In seconds per character.
    float TextSpeed() const;
    // The name misleads: all durations are multiplied by this factor, so a larger value makes the story slower. The
    // factor is 0 while the player skips.
    float ViewSpeed() const { return IsSkipMode ? 0 : MasterViewSpeed; }

    std::function<std::string(const std::string& name)> ConvertLimitedRule;
    float MasterViewSpeed = DefaultViewSpeed;
    bool IsSkipMode = false;
    // For trying out all branches of a story. When this is true, an @If command with a label lets the player choose the
    // branch, instead of testing its condition.
    bool IsSelectCondMode = false;
    bool PlayWithoutVoice = false;
    Ref<ADVConfig> Config;
    std::optional<ADVUserConfig> UserConfig;
    // When null, each play creates a music player of its own.
    Ref<Sound::BGMPlayer> BgmPlayer;
    Property<float> VoiceVolume;
    Property<float> SeVolume;
    Property<float> BgmVolume;
};

// Converts the normal duration of an effect to its duration in the current play. While the player skips, this is 0.
inline float AtViewSpeed(float seconds)
{
    return seconds * ADVPlayParams::Instance().ViewSpeed();
}

} // namespace Orvel::ADV
