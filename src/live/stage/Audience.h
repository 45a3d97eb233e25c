#pragma once

#include "engine/graphics/world/Sprite.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Tween.h"

// One person in the crowd, with a light stick. `_animation` has one clip for each kind of movement, and each clip lasts
// one bar.
class Audience : public Component {
public:
    // Does nothing when there is no clip with this index.
    void SetAnimation(int index);
    // `time` is the position in the bar, from 0 to 1. Each call moves the clip a fifth of the way to this position, so
    // that the person gets in step with the music without a jump.
    void SetAnimationTime(float time);
    // Fades to these colours.
    void SetColor(Color main, Color sub);
    void SetLightColors(Color first, Color second);

protected:
    void OnStart() override;

private:
    Wired<Sprite> _mainColorRenderer{this, "_mainColorRenderer"};
    Wired<Sprite> _subColorRenderer{this, "_subColorRenderer"};
    Wired<Sprite> _lightRenderer1{this, "_lightRenderer1"};
    Wired<Sprite> _lightRenderer2{this, "_lightRenderer2"};
    Wired<ClipPlayer> _animation{this, "_animation"};
    std::array<Tween, 2> _fades;
};
