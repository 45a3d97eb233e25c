#pragma once

#include "assets/sound/players/BGMPlayer.h"
#include "assets/sound/players/IVoiceController.h"
#include "assets/sound/players/SEPlayer.h"
#include "assets/sound/players/VoicePlayer.h"
#include "core/OrderedMap.h"
#include "engine/base/Ref.h"

namespace Orvel::ADV {

// Plays the voices, sound effects and music during one run of a story. Its functions take the names of sounds as they
// are written in the script. If a sound does not exist, nothing is heard.
class ADVSoundManager : public Owner {
public:
    static constexpr const char* SeCueSheetName = "AdvSE";

    // With an empty name, PlayVoice() and PlayLogVoice() play nothing.
    explicit ADVSoundManager(const std::string& voiceCueSheetName);

    const std::string& VoiceCueSheetName() const { return _voiceCueSheetName; }

    // PlayVoice() stops the previous voice of the story. PlayLogVoice() replays a voice from the backlog. It stops no
    // voice, because a message with several voices replays them all at the same time.
    Playback PlayVoice(const std::string& cueName);
    Playback PlayLogVoice(const std::string& cueName);
    void StopVoice();
    void StopLogVoice();
    void StopCharacterVoices();
    void StopAllVoices();

    // The fade time, in seconds, of the music or sound effects that are started or stopped from now on. Without a
    // value, the default from ADVConfig is used.
    void SetBGMFadeTime(std::optional<float> fadeTime = {});
    void SetSEFadeTime(std::optional<float> fadeTime = {});

    // Returns the cue that a script means by `bgmName`. If `bgmName` is a short name from the BGM table, it is first
    // replaced by the full name in that table. A full name like "sheet(2)" means cue 2 of the cue sheet "sheet". Any
    // other full name is a cue sheet in the stories' music folder, and means cue 0 of this sheet.
    static Sound::BGMPlayer::CueInfo ResolveBGM(const std::string& bgmName);
    void PlayBGM(const std::string& bgmName) { _bgmPlayer->Play(ResolveBGM(bgmName)); }
    void PlayBGM(const std::string& cueName, int cueId);
    void StopBGM() { _bgmPlayer->Stop(); }

    Playback PlaySE(const std::string& cueName);
    // Takes the name of the cue itself. Unlike PlaySE(), it does not look the name up in the SE table.
    void PlayLoopSE(const std::string& cueName) { _sePlayer.Play(cueName, true); }
    void StopSE() { _sePlayer.Stop(); }

    void TogglePause(bool isPause);

    // A controller that is destroyed need not be removed.
    void AddCharacterVoiceController(const std::string& characterName, Ref<Sound::IVoiceController> voiceController);
    bool RemoveCharacterVoiceController(const std::string& characterName);
    Ref<Sound::IVoiceController> GetCharacterVoiceController(const std::string& characterName) const;

    // Stops all sounds except the music. SoundPlayer::BGM() plays the music, and other screens go on using this player.
    void Release();

private:
    std::vector<Ref<Sound::IVoiceController>> CharacterVoices() const;
    // The sound players for voices: one for the story, and one for the backlog. Empty when the story has no voices.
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
