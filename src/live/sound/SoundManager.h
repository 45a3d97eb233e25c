#pragma once

#include "live/rules/IEvaluated.h"
#include "live/sound/LiveSEPlayer.h"
#include "live/sound/SoundManagerBase.h"

class LiveTimeline;

// The music of a live, and thereby its clock: Time is the moment of the timeline that the player hears.
class SoundManager : public SoundManagerBase, public IEvaluated {
public:
    // From the clock to scroll time.
    NoteTimeManager SoflanManager;

    void Initialize() override;
    void SetTimeline(std::shared_ptr<const LiveTimeline> timeline);
    LiveSEPlayer& SE() { return *_se; }

    // Starts the music, and is done after the last transition.
    Task<> PlayAsync();
    // Without one, the music is left as it is.
    void SetEffect(const EffectData& data) { _effect = data; }

    float Length() const;
    float RemainingTime() const { return Length() - Time + FadeTime(); }
    bool IsPaused() const { return _playback.IsPaused(); }
    // Also before the start.
    bool IsFinished() const { return _playback.IsFinished() && _mixPlayback.IsFinished(); }
    bool IsPlaying() const { return !IsPaused() && !IsFinished(); }
    bool IsRewinding() const { return _isRewind; }

    void TogglePause();
    // Ends the music, and so the live.
    void StopForSkip();
    // Jumps to that time and plays on.
    void Rewind(float time);
    // Winds the clock back to a second before that time, or before the furthest that it has reached, and plays on.
    Task<> RewindAsync(float time);

    void OnEvaluated(Note& note, Shared::Logic::Evaluation evaluation) override;

protected:
    void Update() override;

private:
    // Where the music begins.
    float FadeTime() const;
    float TimeCorrection() const;
    // Never back, but for a rewind.
    void FollowSong();
    void ShowTime(float time);

    Wired<Rect> _seekBar{this, "_seekBar", Optional};
    std::unique_ptr<LiveSEPlayer> _se;
    std::shared_ptr<const LiveTimeline> _timeline;
    EffectData _effect;
    float _prevRewindTime = 0;
    bool _isRewind = false;
};
