#pragma once

#include "engine/graphics/Image.h"
#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

class GachaButtonStockView;
struct GachaDrawMaster;

// Draws once in one way: how many cards, for what, and how often it can still be pressed.
class GachaButton : public Component {
public:
    // `stepCount`: 0 but in a gacha of steps or an audition.
    void SetData(const GachaDrawMaster* draw, int drewLimitCount, int stepCount);

    Ref<Button> GetButton() const { return _button; }

private:
    void ShowLimit(const GachaDrawMaster* draw, int drewLimitCount, int stepCount);

    Wired<Button> _button{this, "_button"};
    Wired<Node> _base{this, "_base"};
    Wired<Node> _special{this, "_special"}; // the look of what is limited
    Wired<Label> _drawLimit{this, "_drawLimit"};
    Wired<Label> _drawAmount{this, "_drawAmount"};
    Wired<TextureImage> _drawImage{this, "_drawImage"};
    Wired<GachaButtonStockView> _buttonStockView{this, "_buttonStockView"};
};
