#pragma once

#include "assets/sound/players/BGMPlayer.h"
#include "assets/sound/players/IVoiceController.h"
#include "assets/sound/players/SEPlayer.h"
#include "assets/sound/players/VoicePlayer.h"
#include "core/OrderedMap.h"
#include "engine/base/Ref.h"

namespace Orvel::ADV {

// The voices, sound effects and music of one play. Names are those of the script; a missing cue is silent.
class ADVSoundManager : public Owner {
public:
    static constexpr const char* SeCueSheetName = "AdvSE";

    // With an empty name there are no voices.
    explicit ADVSoundManager(const std::string& voiceCueSheetName);

    const std::string& VoiceCueSheetName() const { return _voiceCueSheetName; }

    // A voice cuts the one before. Those of the backlog have a player of their own.
    Playback PlayVoice(const std::string& cueName);
    Playback PlayLogVoice(const std::string& cueName);
    void StopVoice();
    void StopLogVoice();
    void StopCharacterVoices();
    void StopAllVoices();

    // Seconds, for the starts and stops that follow; without any, those of the configuration.
    void SetBGMFadeTime(std::optional<float> fadeTime = {});
    void SetSEFadeTime(std::optional<float> fadeTime = {});

    // The table's entry for the name, or else the name: "sheet(2)" is that cue of that sheet, and anything else the
    // first cue of a sheet in the stories' music folder.
    static Sound::BGMPlayer::CueInfo ResolveBGM(const std::string& bgmName);
    void PlayBGM(const std::string& bgmName) { _bgmPlayer->Play(ResolveBGM(bgmName)); }
    void PlayBGM(const std::string& cueName, int cueId);
    void StopBGM() { _bgmPlayer->Stop(); }

    Playback PlaySE(const std::string& cueName);
    // Does not ask the table.
    void PlayLoopSE(const std::string& cueName) { _sePlayer.Play(cueName, true); }
    void StopSE() { _sePlayer.Stop(); }

    void TogglePause(bool isPause);

    // One that is destroyed drops out by itself.
    void AddCharacterVoiceController(const std::string& characterName, Ref<Sound::IVoiceController> voiceController);
    bool RemoveCharacterVoiceController(const std::string& characterName);
    Ref<Sound::IVoiceController> GetCharacterVoiceController(const std::string& characterName) const;

    // Silences all but the music, whose player is usually the game's.
    void Release();

private:
    std::vector<Ref<Sound::IVoiceController>> CharacterVoices() const;
    // Those of the story and of the backlog, or none.
    std::vector<Sound::SingleAcbPlayer*> VoicePlayers();

    std::string _voiceCueSheetName;
    std::optional<Sound::VoicePlayer> _voicePlayer;
    std::optional<Sound::SingleAcbPlayer> _logVoicePlayer;
    Sound::SEPlayer _sePlayer;
    std::optional<Sound::BGMPlayer> _ownBgmPlayer;
    Ref<Sound::BGMPlayer> _bgmPlayer;
    OrderedMap<std::string, Ref<Sound::IVoiceController>> _characterVoices;
    std::vector<Subscription> _disposables;
    float _defaultBgmFadeTime;
    float _defaultSeFadeTime;
};

} // namespace Orvel::ADV
