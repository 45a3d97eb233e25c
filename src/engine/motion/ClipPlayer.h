#pragma once

#include "engine/motion/clips/ClipPose.h"
#include "engine/motion/clips/MotionFiles.h"
#include "engine/scene/Component.h"
#include "engine/tasks/CancelToken.h"

#include <span>

namespace Engine {

// How one clip of a player stands. Code may set all of it; an event never fires for a time that was set past it.
class ClipState {
public:
    explicit ClipState(std::shared_ptr<const Clip> clip) : layer(clip->layer), _clip(std::move(clip)) {}

    const std::shared_ptr<const Clip>& GetClip() const { return _clip; }
    const std::string& Name() const { return _clip->name; }
    float Length() const { return _clip->length; }
    ClipEnding Ending() const { return _clip->ending; }

    // 1 is the clip's length.
    float NormalizedTime() const { return Length() > 0 ? time / Length() : 0; }
    void SetNormalizedTime(float fraction) { time = fraction * Length(); }

    float time = 0; // Goes on counting in a loop.
    float speed = 1;
    float weight = 1;
    int layer;
    bool enabled = false;

private:
    friend class ClipPlayer;

    std::shared_ptr<const Clip> _clip;
    std::int64_t _startFrame = -1;
    float _weightPerSecond = 0; // While it fades in or out.
};

// Plays clips on its node and those below, on the game's clock: <ClipPlayer clips="Home" clip="Open" autoPlay="yes"/>.
// When the node becomes inactive, all clips stop.
class ClipPlayer : public Component {
public:
    // In the order of the list. Pointers to them last until the clips are replaced.
    std::span<ClipState> States() { return _states; }
    ClipState* State(std::string_view name);
    void SetClips(std::vector<std::shared_ptr<const Clip>> clips);

    // The one that is named so, else the first; null without clips.
    ClipState* DefaultState();
    void SetDefaultClip(std::string name) { _defaultClip = std::move(name); }

    bool AutoPlays() const { return _autoPlays; }
    void SetAutoPlay(bool autoPlays) { _autoPlays = autoPlays; }

    // Stops the other clips of the layer, starts at the state's time and shows that pose at once. A clip that plays
    // already goes on. No name is the default clip; an unknown one gives false and a line in the log.
    bool Play(std::string_view name = {});

    // The same, but the weights change over that time.
    bool CrossFade(std::string_view name, float seconds = 0.1f);

    // Activates the node, plays, and waits until nothing plays.
    Task<> PlayToEnd(std::string_view name = {}, CancelToken token = {});

    // Ends when nothing plays; for an idle player that is the next frame.
    Task<> Finished(CancelToken token = {});

    bool IsPlaying() const;
    bool IsPlaying(std::string_view name) const;

    // For one clip, or without a name for all. Both set the time to 0 and leave the pose as it is.
    void Stop(std::string_view name = {});
    void Rewind(std::string_view name = {});

    // Applies all enabled states now.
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
    bool AdvanceState(ClipState& state, float seconds, Events& passed);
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
