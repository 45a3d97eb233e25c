#pragma once

#include "live/rules/NoteTimeManager.h"
#include "live/sound/MeasureClock.h"
#include "live/sound/SoundEffect.h"

class DJTransitionBase;
struct MusicMixMaster;

// Plays songs with two AudioPlayers, as a DJ does with two turntables. One AudioPlayer plays the current song with its
// effects. The other adds the next song during the transition. After the transition, the two change roles.
class SoundManagerBase : public Component, public SoflanTimeContainer, public MeasureClock {
public:
    // The next song is started this many seconds before the transition, and is silent until the transition begins.
    static constexpr float MixLeadSeconds = 0.3f;

    // Creates both AudioPlayers, and the SoundEffects with their audio buses. Must be called before anything is played.
    virtual void Initialize();

    // Emitted when the transition to the next song begins, with the index of the section that is ending.
    Subject<int> OnChangingMusic;
    // Emitted when the transition to the next song is over, with the index of the new section. At the start of a
    // medley, it is emitted with 0.
    Subject<int> OnChangedMusic;

protected:
    // Pauses the music while the program does not have the focus. SoundManager, which plays the music of lives,
    // replaces this function, because a live opens its pause menu instead.
    void Update() override;

    // Starts the current song at `songTime`, in seconds of the song.
    void StartAt(float songTime);
    // `firstMix` is the part of the first song that is played. Starts the song shortly before this part, and fades it
    // in. The task ends when the song has reached full volume.
    Task<> FadeInAsync(MusicMixMaster firstMix);
    // Waits until the transition is due, and plays it. The task ends when the next song has become the current one.
    Task<> MixAsync(std::shared_ptr<const CueSheet> nextSong, std::shared_ptr<const DJTransitionBase> transition);
    // The position in the current song that the player hears now, in milliseconds. Null before the first sound. It is
    // calculated from samples, because in whole milliseconds the notes and dancers would move unevenly.
    std::optional<double> HeardMs() const;
    // Applies an effect to the current song. The type 0 stands for no effect.
    void UpdateEffect(const EffectData& data);

    std::unique_ptr<AudioPlayer> _bgmPlayer;
    std::unique_ptr<AudioPlayer> _mixPlayer;
    Playback _playback;
    Playback _mixPlayback;
    // True from the start of the next song, which is silent at first, to the end of the transition.
    bool _isMixing = false;
    // The index of the current song, counted from 0. It increases after each transition.
    int _mixCount = 0;

private:
    std::vector<std::unique_ptr<SoundEffect>> _effects;
    EffectData _currentEffect;
};
