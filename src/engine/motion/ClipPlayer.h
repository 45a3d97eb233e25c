#pragma once

#include "engine/motion/clips/ClipPose.h"
#include "engine/motion/clips/MotionFiles.h"
#include "engine/scene/Component.h"
#include "engine/tasks/CancelToken.h"

#include <span>

namespace Engine {

// The state of one clip in a ClipPlayer. Code may change every public member. When code moves `time`, the events that
// are skipped do not fire.
class ClipState {
public:
    explicit ClipState(std::shared_ptr<const Clip> clip) : layer(clip->layer), _clip(std::move(clip)) {}

    const std::shared_ptr<const Clip>& GetClip() const { return _clip; }
    const std::string& Name() const { return _clip->name; }
    float Length() const { return _clip->length; }
    ClipEnding Ending() const { return _clip->ending; }

    // 0 is the start of the clip, and 1 its end. Like `time`, the result goes on growing while the clip repeats.
    float NormalizedTime() const { return Length() > 0 ? time / Length() : 0; }
    void SetNormalizedTime(float fraction) { time = fraction * Length(); }

    float time = 0; // in seconds; goes on growing while the clip repeats
    float speed = 1;
    float weight = 1;
    int layer;
    bool enabled = false;

private:
    friend class ClipPlayer;

    std::shared_ptr<const Clip> _clip;
    std::int64_t _startFrame = -1;
    float _weightPerSecond = 0; // not 0 while the clip fades in or out
};

// Plays animation clips in game time. The clips move the node of this component and the nodes below it. When the node
// becomes inactive, all clips stop. In a layout:
//
//     <ClipPlayer clips="Home" clip="Open" autoPlay="yes"/>
class ClipPlayer : public Component {
public:
    // The states of all clips, in the order in which the clips are listed. Pointers to them are valid until the clips
    // are replaced.
    std::span<ClipState> States() { return _states; }
    ClipState* State(std::string_view name);
    void SetClips(std::vector<std::shared_ptr<const Clip>> clips);

    // The state of the default clip. That is the clip named by SetDefaultClip() or by `clip` in the layout, or else the
    // first clip. Null when there is no such clip.
    ClipState* DefaultState();
    void SetDefaultClip(std::string name) { _defaultClip = std::move(name); }

    bool AutoPlays() const { return _autoPlays; }
    void SetAutoPlay(bool autoPlays) { _autoPlays = autoPlays; }

    // Plays the clip from its state's `time`, and shows that pose at once. The other clips of its layer stop. A clip
    // that is already playing goes on, and does not start again. Without a name, plays the default clip. For an unknown
    // name, logs an error and returns false.
    bool Play(std::string_view name = {});

    // Like Play(), but fades the clip in and the other clips of its layer out, over this time.
    bool CrossFade(std::string_view name, float seconds = 0.1f);

    // Activates the node, plays the clip, and waits until no clip is playing any more.
    Task<> PlayToEnd(std::string_view name = {}, CancelToken token = {});

    // Waits until no clip is playing any more. When none is playing now, the task ends in the next frame.
    Task<> Finished(CancelToken token = {});

    bool IsPlaying() const;
    bool IsPlaying(std::string_view name) const;

    // Stop() and Rewind() act on the clip with this name, or on all clips when there is no name. Both set the time to 0
    // and leave the nodes as they are. After Rewind(), a clip that was playing goes on.
    void Stop(std::string_view name = {});
    void Rewind(std::string_view name = {});

    // Updates the nodes now, instead of in the next frame, with all clips whose ClipState is enabled.
    void Sample();

    void OnSettingChanged(Field& field) override;

protected:
    void OnActive() override;
    void OnInactive() override;

private:
    using Events = std::vector<std::shared_ptr<const TimedCall>>;

    ClipState* StateToPlay(std::string_view name);
    void Begin(ClipState& state);
    void Advance(float seconds);
    static bool AdvanceTime(ClipState& state, float seconds, Events& passed);
    static bool AdvanceFade(ClipState& state, float seconds);
    void Fire(const Events& events);
    static void Halt(ClipState& state);

    Setting<std::vector<std::shared_ptr<const Clip>>> _clips{this, "clips"};
    Setting<std::string> _defaultClip{this, "clip"};
    Setting<bool> _autoPlays{this, "autoPlay", false};

    std::vector<ClipState> _states;
    ClipPose _pose;
    Subscription _advancing;
};

} // namespace Engine
