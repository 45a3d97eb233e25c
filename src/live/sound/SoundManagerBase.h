#pragma once

#include "live/rules/NoteTimeManager.h"
#include "live/sound/MeasureClock.h"
#include "live/sound/SoundEffect.h"

class DJTransitionBase;
struct MusicMixMaster;

// Two decks: plays a song, lays effects on it, and mixes over to the next, after which the decks change roles.
class SoundManagerBase : public Component, public SoflanTimeContainer, public MeasureClock {
public:
    // So long before a transition the next song begins to run along, unheard.
    static constexpr float MixLeadSeconds = 0.3f;

    // Sets up the effects' buses.
    virtual void Initialize();

    // With the section that is being left, when the next song begins to sound.
    Subject<int> OnChangingMusic;
    // With the section that has taken over; also with 0 at the start of a medley.
    Subject<int> OnChangedMusic;

protected:
    // The song stands while nobody looks. A live sees to that itself, and opens its menu.
    void Update() override;

    // Starts the current song so many seconds into it.
    void StartAt(float songTime);
    // Starts it shortly before the section, and is done at full volume.
    Task<> FadeInAsync(MusicMixMaster firstMix);
    // Waits for the transition's time, plays it, and is done when the next song is the current one.
    Task<> MixAsync(std::shared_ptr<const CueSheet> nextSong, std::shared_ptr<const DJTransitionBase> transition);
    // How much of the current song has been heard; null before its first sound. By samples, since whole milliseconds
    // would make the steps of notes and dancers uneven.
    std::optional<double> HeardMs() const;
    // No effect is one of type 0.
    void UpdateEffect(const EffectData& data);

    std::unique_ptr<AudioPlayer> _bgmPlayer;
    std::unique_ptr<AudioPlayer> _mixPlayer;
    Playback _playback;
    Playback _mixPlayback;
    // From the next song's start, unheard at first, until it takes over.
    bool _isMixing = false;
    // The section of the current song.
    int _mixCount = 0;

private:
    std::vector<std::unique_ptr<SoundEffect>> _effects;
    EffectData _currentEffect;
};
