#pragma once

#include "engine/graphics/Image.h"

class NumberTextureView;
namespace Engine {
class ClipPlayer;
}

// The player's life, as a battery of ten cells. What is above 1000 lies over them in gold.
class HPView : public Component {
public:
    // The width of 1000.
    static constexpr float MaxSize = 310;

    void UpdateView(int hp, bool isDanger);

private:
    Wired<ClipPlayer> _dangerAnimation{this, "_dangerAnimation"};
    // The first picture of each pair is for danger.
    Wired<Image> _base{this, "_base"};
    Setting<std::vector<std::shared_ptr<Picture>>> _baseSprites{this, "_baseSprites"};
    Wired<Image> _gauge{this, "_gauge"};
    Setting<std::vector<std::shared_ptr<Picture>>> _gaugeSprites{this, "_gaugeSprites"};
    Wired<Rect> _overflowGauge{this, "_overflowGauge"};
    Wired<NumberTextureView> _value{this, "_value"};
};
