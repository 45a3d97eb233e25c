#pragma once

#include "engine/graphics/Image.h"

class NumberTextureView;
namespace Engine {
class ClipPlayer;
}

// Shows the player's life as a battery of ten cells, which is full at 1000. Life above 1000 is drawn over the cells in
// gold.
class HPView : public Component {
public:
    // The width of the gauge when life is 1000, in canvas units.
    static constexpr float MaxSize = 310;

    void UpdateView(int hp, bool isDanger);

private:
    Wired<ClipPlayer> _dangerAnimation{this, "_dangerAnimation"};
    // Each list has two pictures. The first is shown while life is dangerously low, the second otherwise.
    Wired<Image> _base{this, "_base"};
    Setting<std::vector<std::shared_ptr<Picture>>> _baseSprites{this, "_baseSprites"};
    Wired<Image> _gauge{this, "_gauge"};
    Setting<std::vector<std::shared_ptr<Picture>>> _gaugeSprites{this, "_gaugeSprites"};
    Wired<Rect> _overflowGauge{this, "_overflowGauge"};
    Wired<NumberTextureView> _value{this, "_value"};
};
