#pragma once

#include "engine/scene/Component.h"
#include "engine/tasks/CancelToken.h"

namespace Engine {
class Label;
}

// Shows several texts at the same time, character by character.
class RichTextSimpleShow : public Component {
public:
    enum class AnimationType { TotalTime, CharIntervalTime };
    friend const EnumTable& DescribeEnum(AnimationType);

    bool HasText() const { return !_texts.empty(); }

    // PlayAsync() repeats the animation if `_loop` is set, and PlayOnceAsync() never does. A running task of either
    // function is cancelled if one of them is called again, or if the component is disabled.
    Task<> PlayAsync();
    Task<> PlayOnceAsync() { return RevealAsync(_source.Renew()); }

protected:
    void OnActive() override;
    void OnInactive() override { _source.Cancel(); }

private:
    Task<> RevealAsync(const CancelToken& token);

    Wired<Label[]> _texts{this, "_texts", Optional};
    Setting<AnimationType> _type{this, "_type", AnimationType::TotalTime};
    Setting<float> _totalTime{this, "_totalTime", 1};
    Setting<float> _charIntervalTime{this, "_charIntervalTime", 0.2f};
    Setting<bool> _playOnEnable{this, "_playOnEnable", true};
    Setting<bool> _loop{this, "_loop", false};
    Setting<float> _loopIntervalTime{this, "_loopIntervalTime", 0.2f};
    CancelSource _source;
};
