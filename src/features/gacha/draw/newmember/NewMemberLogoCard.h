#pragma once

#include "engine/graphics/TextureImage.h"

class NewMemberAnimationModel;

// The announcement of a gacha ends with the gacha's logo in front of several cards. This is one of these cards.
class NewMemberLogoCard : public Component {
public:
    // Shows the card with the illustration of `model`, and returns the rectangle of the illustration. With
    // `enableMaskAnimation`, a mask first covers the card and then slides away: upwards if the index is odd, otherwise
    // downwards.
    Ref<Rect> Render(int index, const NewMemberAnimationModel& model, bool enableMaskAnimation);

private:
    Wired<TextureImage> _card{this, "_card"};
    Wired<Node> _bottomMask{this, "_bottomMask"};
    Wired<Node> _topMask{this, "_topMask"};
};
