#pragma once

#include "engine/puppet/PuppetData.h"

#include <functional>
#include <span>

namespace Engine {

struct PuppetMotionOptions {
    static constexpr int Force = 3;

    int layer = 0;
    // A motion is replaced only by one with a higher priority. Force replaces every motion, even another one with
    // Force.
    int priority = Force;
    float speed = 1;
    // Called when the motion has played to its end; never for a motion that loops or is replaced.
    std::function<void()> onEnd = {};
};

// The motions that a puppet is playing, one on each layer. When a motion is replaced, it fades out while the new one
// fades in.
class PuppetMotions {
public:
    static constexpr float FadeSeconds = 0.3f;

    // Returns false when the layer keeps its present motion, because that has the same or a higher priority. `motion`
    // must outlive this object.
    bool Play(const PuppetData::Motion& motion, PuppetMotionOptions options = {});
    // Null when no motion is playing on the layer.
    const PuppetData::Motion* Current(int layer = 0) const;

    // Returns the `onEnd` functions of the motions that have ended. The caller must call them after everything else,
    // because they may destroy the puppet.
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
