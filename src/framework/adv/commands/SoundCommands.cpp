#include "framework/adv/ADVPlayParams.h"
#include "framework/adv/ADVSoundManager.h"
#include "framework/adv/script/ADVCommandBase.h"
#include "shared/Config.h"

namespace Orvel::ADV {

// The commands that start music and stop sounds. Volumes are in per cent and fade times in seconds. A negative fade
// time means the default.
namespace {

std::optional<float> GivenFade(float fadeTime)
{
    return fadeTime >= 0 ? std::optional(fadeTime) : std::nullopt;
}

class ADVCommandBGM : public ADVCommandBase, public IADVResourceRequiredCommand {
    void DeclareParameters(ADVCommandParams& params) override
    {
        params.Required(Positional, &_bgmName);
        params.Optional("時間", &_fadeTime);
        params.Optional("ボリューム", &_volume);
    }

    std::string GetResourcePath() const override
    {
        return Config::Instance().SoundFilePath + "/" + ADVSoundManager::ResolveBGM(_bgmName).SheetName + ".acb";
    }

    Task<> DoCommandAsync() override
    {
        ADVDebugLog::Log("音BGM コマンドを実行");
        ADVDebugLog::Log("BGM: " + _bgmName);
        const auto sound = Require<ADVSoundManager>();
        sound->SetBGMFadeTime(GivenFade(_fadeTime));
        ADVPlayParams::Instance().BgmVolume.Set(_volume / 100.0f);
        sound->PlayBGM(_bgmName);
        return {};
    }

    std::string _bgmName;
    float _fadeTime = -1;
    int _volume = 100;
};
REGISTER_ADV_COMMAND(ADVCommandBGM, "音BGM");

class ADVCommandStopBGM : public ADVCommandBase {
    void DeclareParameters(ADVCommandParams& params) override { params.Optional(Positional, &_fadeTime); }

    Task<> DoCommandAsync() override
    {
        LOG_INFO("Stop BGM:");
        const auto sound = Require<ADVSoundManager>();
        sound->SetBGMFadeTime(GivenFade(_fadeTime));
        sound->StopBGM();
        return {};
    }

    float _fadeTime = -1;
};
REGISTER_ADV_COMMAND(ADVCommandStopBGM, "音BGM停止");

class ADVCommandStopSE : public ADVCommandBase {
    void DeclareParameters(ADVCommandParams& params) override { params.Optional(Positional, &_fadeTime); }

    Task<> DoCommandAsync() override
    {
        const auto sound = Require<ADVSoundManager>();
        sound->SetSEFadeTime(GivenFade(_fadeTime));
        sound->StopSE();
        return {};
    }

    float _fadeTime = -1;
};
REGISTER_ADV_COMMAND(ADVCommandStopSE, "音SE停止");

class ADVCommandStopSound : public ADVCommandBase {
    Task<> DoCommandAsync() override
    {
        LOG_INFO("Stop Sound:");
        const auto sound = Require<ADVSoundManager>();
        sound->StopBGM();
        sound->StopSE();
        sound->StopAllVoices();
        return {};
    }
};
REGISTER_ADV_COMMAND(ADVCommandStopSound, "音停止");

} // namespace

} // namespace Orvel::ADV
