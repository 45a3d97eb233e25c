#pragma once

#include "engine/graphics/Image.h"
#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

class GachaButtonStockView;
struct GachaDrawMaster;

// The button for one way to draw. It shows the price, and either the number of cards or a picture of the item to pay
// with. If the number of draws is limited, it also shows the limit or the current step.
class GachaButton : public Component {
public:
    // `drewLimitCount` is how often the player has already used this way to draw. It only matters if the number of
    // draws is limited. `stepCount` is the current step of a step gacha. For an audition, it is the number of
    // candidates drawn so far, and for all other gachas 0.
    void SetData(const GachaDrawMaster* draw, int drewLimitCount, int stepCount);

    Ref<Button> GetButton() const { return _button; }

private:
    void ShowLimit(const GachaDrawMaster* draw, int drewLimitCount, int stepCount);

    Wired<Button> _button{this, "_button"};
    Wired<Node> _base{this, "_base"};
    Wired<Node> _special{this, "_special"}; // shown instead of `_base` if the number of draws is limited
    Wired<Label> _drawLimit{this, "_drawLimit"};
    Wired<Label> _drawAmount{this, "_drawAmount"};
    Wired<TextureImage> _drawImage{this, "_drawImage"};
    Wired<GachaButtonStockView> _buttonStockView{this, "_buttonStockView"};
};
