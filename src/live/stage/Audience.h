#pragma once

#include "engine/graphics/world/Sprite.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Tween.h"

// Somebody in the crowd, with a light stick. Its player has one clip for each move, a bar long.
class Audience : public Component {
public:
    // Does nothing for a move that it does not know.
    void SetAnimation(int index);
    // Closes a fifth of the gap between its move and this position in the bar.
    void SetAnimationTime(float time);
    // Fades to them.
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
