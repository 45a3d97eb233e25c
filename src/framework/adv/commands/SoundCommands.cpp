#include "assets/sound/players/RodArudizu.h"
#include "framework/adv/ADVPlayParams.h"
#include "framework/adv/ADVSoundManager.h"
#include "framework/adv/message/ADVMessageManager.h"
#include "framework/adv/script/ADVCommandBase.h"
#include "shared/Config.h"

namespace Orvel::ADV {

// The commands for music, sound effects and voices. Volumes are per cent; a negative fade time is the default one.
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

class ADVCommandSE : public ADVCommandBase {
    void DeclareParameters(ADVCommandParams& params) override
    {
        params.Required(Positional, &_cueName);
        params.Optional("ループ", &_loop);
        params.Optional("終了待ち", &_waitFinish);
        params.Optional("ボリューム", &_volume);
    }

    Task<> DoCommandAsync() override
    {
        ADVDebugLog::Log("音SE コマンドを実行");
        ADVDebugLog::Log("SE: " + _cueName);
        if (ADVPlayParams::Instance().ViewSpeed() <= 0)
            return {};
        const auto sound = Require<ADVSoundManager>();
        sound->SetBGMFadeTime(); // that of the music, on purpose
        ADVPlayParams::Instance().SeVolume.Set(_volume / 100.0f);
        if (_loop) {
            sound->PlayLoopSE(_cueName);
            return {};
        }
        const Playback playback = sound->PlaySE(_cueName);
        return _waitFinish ? Sound::RodArudizu::WaitFinishedAsync(playback, PlayToken()) : Task<>();
    }

    std::string _cueName;
    int _loop = 0;
    int _waitFinish = 0;
    int _volume = 100;
};
REGISTER_ADV_COMMAND(ADVCommandSE, "音SE");

class ADVCommandVoice : public ADVCommandBase {
    void DeclareParameters(ADVCommandParams& params) override { params.Required(Positional, &_cueName); }

    Task<> DoCommandAsync() override
    {
        ADVDebugLog::Log("音Voice コマンドを実行: " + _cueName);
        const auto sound = Require<ADVSoundManager>();
        const auto messages = Require<ADVMessageManager>();
        messages->AddVoicePlayback(sound->PlayVoice(_cueName));
        messages->LastVoiceAction = [earlier = messages->LastVoiceAction, sound = Ref(sound.get()), cue = _cueName] {
            if (earlier)
                earlier();
            sound->PlayLogVoice(cue);
        };
        return {};
    }

    std::string _cueName;
};
REGISTER_ADV_COMMAND(ADVCommandVoice, "音Voice");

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
