#pragma once

#include "engine/graphics/particles/Particles.h"
#include "ui/pools/RingBuffer.h"

// Shows a small effect wherever the player touches the screen: a level meter that jumps up.
class ScreenTapEffectController : public Component {
public:
    // Set to true during lives and for screenshots.
    static inline bool Disabled = false;

protected:
    void OnStart() override;
    void Update() override;

private:
    Wired<Rect> _canvas{this, "_canvas"};
    Wired<Particles> _tapEffect{this, "_tapEffect"};
    std::optional<RingBuffer<Particles>> _buffer;
};
