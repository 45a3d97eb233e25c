#include "framework/adv/ADVSoundManager.h"

#include "core/Strings.h"
#include "framework/adv/ADVFolderPath.h"
#include "framework/adv/ADVPlayParams.h"
#include "framework/adv/ADVTable.h"

namespace Orvel::ADV {

namespace {

int FadeMilliseconds(float seconds)
{
    constexpr float Longest = 3600; // in seconds; a script may ask for more milliseconds than fit an int
    return seconds > 0 ? static_cast<int>(std::min(seconds, Longest) * 1000) : 0;
}

} // namespace

ADVSoundManager::ADVSoundManager(const std::string& voiceCueSheetName)
    : _voiceCueSheetName(ADVFolderPath::VoiceFolderPath + "/" + voiceCueSheetName),
      _sePlayer(ADVFolderPath::SEFolderPath + "/" + SeCueSheetName),
      _defaultBgmFadeTime(ADVPlayParams::Instance().Config->DefaultBgmFadeTime),
      _defaultSeFadeTime(ADVPlayParams::Instance().Config->DefaultSeFadeTime)
{
    if (!voiceCueSheetName.empty()) {
        _voicePlayer.emplace(_voiceCueSheetName);
        _logVoicePlayer.emplace(_voiceCueSheetName);
    }
    ADVPlayParams& params = ADVPlayParams::Instance();
    _bgmPlayer = params.BgmPlayer ? params.BgmPlayer : Ref(&_ownBgmPlayer.emplace());

    const ADVUserConfig user = params.UserConfig.value_or(ADVUserConfig());
    params.VoiceVolume.Set(user.VoiceVolume);
    params.SeVolume.Set(user.SeVolume);
    params.BgmVolume.Set(user.BgmVolume);
    const auto setVoiceVolume = [this](float volume) {
        for (Sound::SingleAcbPlayer* player : VoicePlayers())
            player->SetVolume(volume);
        for (const auto& character : CharacterVoices())
            character->SetVolume(volume);
    };
    _disposables = {
        params.VoiceVolume.Subscribe(this, setVoiceVolume),
        params.SeVolume.Subscribe(this, [this](float volume) { _sePlayer.SetVolume(volume); }),
        params.BgmVolume.Subscribe(this, [this](float volume) { _bgmPlayer->SetVolume(volume); }),
    };
}

Playback ADVSoundManager::PlayVoice(const std::string& cueName)
{
    return _voicePlayer ? _voicePlayer->Play(cueName) : Playback();
}

Playback ADVSoundManager::PlayLogVoice(const std::string& cueName)
{
    return _logVoicePlayer ? _logVoicePlayer->Play(cueName) : Playback();
}

void ADVSoundManager::StopVoice()
{
    if (_voicePlayer)
        _voicePlayer->Stop();
}

void ADVSoundManager::StopLogVoice()
{
    if (_logVoicePlayer)
        _logVoicePlayer->Stop();
}

void ADVSoundManager::StopCharacterVoices()
{
    for (const auto& character : CharacterVoices())
        character->StopVoice();
}

void ADVSoundManager::StopAllVoices()
{
    StopCharacterVoices();
    StopVoice();
    StopLogVoice();
}

void ADVSoundManager::SetBGMFadeTime(std::optional<float> fadeTime)
{
    _bgmPlayer->SetFadeTime(FadeMilliseconds(fadeTime.value_or(_defaultBgmFadeTime)));
}

void ADVSoundManager::SetSEFadeTime(std::optional<float> fadeTime)
{
    _sePlayer.SetFadeTime(FadeMilliseconds(fadeTime.value_or(_defaultSeFadeTime)));
}

Sound::BGMPlayer::CueInfo ADVSoundManager::ResolveBGM(const std::string& bgmName)
{
    const std::string entry = ADVTable::Resolve(ADVTable::BGM(), bgmName);
    if (const std::size_t open = entry.rfind('('); open != entry.npos && entry.ends_with(')')) {
        const std::string digits = entry.substr(open + 1, entry.size() - open - 2);
        if (const std::optional<int> id = ParseInt(digits); id && digits.find_first_not_of("0123456789") == digits.npos)
            return {entry.substr(0, open), *id};
    }
    return {ADVFolderPath::BGMFolderPath + "/" + entry, 0};
}

void ADVSoundManager::PlayBGM(const std::string& cueName, int cueId)
{
    _bgmPlayer->Play(ADVTable::Resolve(ADVTable::BGM(), cueName), cueId);
}

Playback ADVSoundManager::PlaySE(const std::string& cueName)
{
    return _sePlayer.Play(ADVTable::Resolve(ADVTable::SE(), cueName));
}

void ADVSoundManager::TogglePause(bool isPause)
{
    _sePlayer.TogglePause(isPause);
    for (const auto& character : CharacterVoices())
        character->TogglePause(isPause);
    _bgmPlayer->TogglePause(isPause);
    for (Sound::SingleAcbPlayer* player : VoicePlayers())
        player->TogglePause(isPause);
}

void ADVSoundManager::AddCharacterVoiceController(const std::string& characterName,
                                                  Ref<Sound::IVoiceController> voiceController)
{
    _characterVoices.insert_or_assign(characterName, voiceController);
}

bool ADVSoundManager::RemoveCharacterVoiceController(const std::string& characterName)
{
    return _characterVoices.erase(characterName) > 0;
}

Ref<Sound::IVoiceController> ADVSoundManager::GetCharacterVoiceController(const std::string& characterName) const
{
    return ADVTable::ValueOr(_characterVoices, characterName, {});
}

void ADVSoundManager::Release()
{
    for (const Subscription& subscription : std::exchange(_disposables, {}))
        subscription.End();
    StopSE();
    StopAllVoices();
    _sePlayer.Dispose();
    for (Sound::SingleAcbPlayer* player : VoicePlayers())
        player->Dispose();
}

std::vector<Ref<Sound::IVoiceController>> ADVSoundManager::CharacterVoices() const
{
    auto voices = _characterVoices.Values();
    std::erase_if(voices, [](const auto& voice) { return !voice; });
    return voices;
}

std::vector<Sound::SingleAcbPlayer*> ADVSoundManager::VoicePlayers()
{
    if (!_voicePlayer)
        return {};
    return {&*_voicePlayer, &*_logVoicePlayer};
}

} // namespace Orvel::ADV
