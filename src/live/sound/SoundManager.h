#pragma once

#include "live/rules/IEvaluated.h"
#include "live/sound/LiveSEPlayer.h"
#include "live/sound/SoundManagerBase.h"

class LiveTimeline;

// Plays the music of a live, and is the live's clock: `Time` is the point of the timeline that the player hears at this
// moment.
class SoundManager : public SoundManagerBase, public IEvaluated {
public:
    // Converts the live's clock to scroll time.
    NoteTimeManager SoflanManager;

    void Initialize() override;
    void SetTimeline(std::shared_ptr<const LiveTimeline> timeline);
    LiveSEPlayer& SE() { return *_se; }

    // Starts the music. The task ends when a single song has reached its full volume, or when the last song of a medley
    // has been mixed in. It does not wait for the end of the music.
    Task<> PlayAsync();
    // Sets the effect on the music. The type 0 stands for no effect.
    void SetEffect(const EffectData& data) { _effect = data; }

    float Length() const;
    float RemainingTime() const { return Length() - Time + FadeTime(); }
    bool IsPaused() const { return _playback.IsPaused(); }
    // Also true before the music has started.
    bool IsFinished() const { return _playback.IsFinished() && _mixPlayback.IsFinished(); }
    bool IsPlaying() const { return !IsPaused() && !IsFinished(); }
    bool IsRewinding() const { return _isRewind; }

    void TogglePause();
    // Ends the music, which also ends the live.
    void StopForSkip();
    // Jumps to this time and goes on playing.
    void Rewind(float time);
    // Winds the clock back gradually, and then goes on playing from one second before `time`, or before the present
    // time if that is earlier. Repeated pauses do not lead further and further back: until the music has reached the
    // point of the previous rewind again, the second is counted from that point. During a transition between two songs,
    // goes back to before the transition.
    Task<> RewindAsync(float time);

    void OnEvaluated(Note& note, Shared::Logic::Evaluation evaluation) override;

protected:
    void Update() override;

private:
    // Despite its name, returns a point in time: the time on the live's clock at which the music starts. If the first
    // song does not start at its beginning, it is silent at first, and then fades in.
    float FadeTime() const;
    float TimeCorrection() const;
    // Sets the clock to what the player hears now. If this is earlier than the clock, the clock stands still, because
    // only a rewind may set it back.
    void FollowSong();
    void ShowTime(float time);

    Wired<Rect> _seekBar{this, "_seekBar", Optional};
    std::unique_ptr<LiveSEPlayer> _se;
    std::shared_ptr<const LiveTimeline> _timeline;
    EffectData _effect;
    float _prevRewindTime = 0;
    bool _isRewind = false;
};
