#pragma once

#include "engine/math/Vector3.h"
#include "engine/motion/ClipPlayer.h"

// A shot at the boss. Each shot flies along a slightly different curve.
class RaidBossAttackEffect : public Component {
public:
    static constexpr float AnimationSeconds = 0.7f;

    void Play();

protected:
    void Update() override;

private:
    Wired<ClipPlayer> _bulletAnimation{this, "_bulletAnimation"};
    Setting<Vector3> _beginPosition{this, "_beginPosition"};
    Setting<Vector3> _defaultEndPosition{this, "_defaultEndPosition"};
    Setting<Vector3> _controlPoint{this, "_controlPoint"};
    Setting<float> _endPositionBlur{this, "_endPositionBlur"};
    Setting<float> _controlPointBlur{this, "_controlPointBlur"};

    double _beginTime = 0;
    bool _isHit = false;
    Vector3 _endPosition;
};
