#include "framework/adv/ADVPlayParams.h"

#include "core/Numbers.h"

namespace Orvel::ADV {

void ADVPlayParams::CopyFrom(const ADVPlayParams& copyBase)
{
    ConvertLimitedRule = copyBase.ConvertLimitedRule;
    MasterViewSpeed = copyBase.MasterViewSpeed;
    IsSkipMode = copyBase.IsSkipMode;
    IsSelectCondMode = copyBase.IsSelectCondMode;
    PlayWithoutVoice = copyBase.PlayWithoutVoice;
    Config = copyBase.Config;
    UserConfig = copyBase.UserConfig;
    BgmPlayer = copyBase.BgmPlayer;
    VoiceVolume.Set(copyBase.VoiceVolume.Get());
    SeVolume.Set(copyBase.SeVolume.Get());
    BgmVolume.Set(copyBase.BgmVolume.Get());
}

float ADVPlayParams::TextSpeed() const
{
    if (!Config)
        return UserConfig ? UserConfig->TextSpeed : 0;
    if (!UserConfig)
        return Config->DefaultTextSpeed;
    return Clamp<float>(UserConfig->TextSpeed, Config->MinTextSpeed, Config->MaxTextSpeed);
}

} // namespace Orvel::ADV
