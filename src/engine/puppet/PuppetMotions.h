#pragma once

#include "engine/puppet/PuppetData.h"

#include <functional>
#include <span>

namespace Engine {

struct PuppetMotionOptions {
    static constexpr int Force = 3;

    int layer = 0;
    // A motion gives way to one of a higher priority, and always to Force.
    int priority = Force;
    float speed = 1;
    // Not for one that loops or is replaced.
    std::function<void()> onEnd = {};
};

// The motions that a puppet is playing, one on each layer. A new one fades in over the one that it replaces.
class PuppetMotions {
public:
    static constexpr float FadeSeconds = 0.3f;

    // False when the layer's motion does not give way. The motion must outlive this object.
    bool Play(const PuppetData::Motion& motion, PuppetMotionOptions options = {});
    // Null when the layer is at rest.
    const PuppetData::Motion* Current(int layer = 0) const;

    // Gives the callbacks of those that have ended, for the caller to run when nothing is left to do.
    std::vector<std::function<void()>> Advance(float seconds);
    void AddTo(std::span<float> values) const;

private:
    struct Playing {
        const PuppetData::Motion* motion = nullptr;
        PuppetMotionOptions options;
        float time = 0;
        float weight = 0;
        bool isLeaving = false;
    };

    std::vector<Playing> _playing;
};

} // namespace Engine
