#pragma once

#include "live/rules/IEvaluated.h"
#include "live/sound/LiveSEPlayer.h"
#include "live/sound/SoundManagerBase.h"

class LiveTimeline;

// Plays the music of a live, and is the live's clock: `Time` is the point of the timeline that the player hears now.
class SoundManager : public SoundManagerBase, public IEvaluated {
public:
    // Converts the live's clock to scroll time.
    NoteTimeManager SoflanManager;

    void Initialize() override;
    void SetTimeline(std::shared_ptr<const LiveTimeline> timeline);
    LiveSEPlayer& SE() { return *_se; }

    // Starts the music. The task ends when the last song has taken over, while that song plays on.
    Task<> PlayAsync();
    // The effect that the music has from now on. Type 0 stands for no effect.
    void SetEffect(const EffectData& data) { _effect = data; }

    float Length() const;
    float RemainingTime() const { return Length() - Time + FadeTime(); }
    bool IsPaused() const { return _playback.IsPaused(); }
    // Also true before the music has started.
    bool IsFinished() const { return _playback.IsFinished() && _mixPlayback.IsFinished(); }
    bool IsPlaying() const { return !IsPaused() && !IsFinished(); }
    bool IsRewinding() const { return _isRewind; }

    void TogglePause();
    // Ends the music, and so the live.
    void StopForSkip();
    // Jumps to that time and plays on.
    void Rewind(float time);
    // Winds the clock back to one second before `time`, or before the furthest time that has been reached if that is
    // earlier. Then the music plays on.
    Task<> RewindAsync(float time);

    void OnEvaluated(Note& note, Shared::Logic::Evaluation evaluation) override;

protected:
    void Update() override;

private:
    // The time on the clock at which the music begins.
    float FadeTime() const;
    float TimeCorrection() const;
    // Sets the clock to what the player hears now. Never sets it back, because only a rewind may do that.
    void FollowSong();
    void ShowTime(float time);

    Wired<Rect> _seekBar{this, "_seekBar", Optional};
    std::unique_ptr<LiveSEPlayer> _se;
    std::shared_ptr<const LiveTimeline> _timeline;
    EffectData _effect;
    float _prevRewindTime = 0;
    bool _isRewind = false;
};
