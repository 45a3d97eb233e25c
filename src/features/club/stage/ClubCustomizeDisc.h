#pragma once

#include "engine/scene/Component.h"

// A record on one of the club's turntables. It turns while this component is enabled.
class ClubCustomizeDisc : public Component {
public:
    static constexpr float CenterStep = 8;

    void StartRotate() { SetEnabled(true); }
    void StopRotate() { SetEnabled(false); }

protected:
    void Update() override;

private:
    Wired<Rect> _record{this, "_record"};
    Wired<Rect> _center{this, "_center"};
    float _time = 0;
};
