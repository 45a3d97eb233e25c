#pragma once

#include "engine/graphics/TextureImage.h"

class NewMemberAnimationModel;

// The announcement of a gacha ends with the gacha's logo in front of several cards. This is one of these cards.
class NewMemberLogoCard : public Component {
public:
    // Returns the rectangle of the illustration. With `enableMaskAnimation`, the card is uncovered by a mask that
    // slides away: upwards if the index is odd, otherwise downwards.
    Ref<Rect> Render(int index, const NewMemberAnimationModel& model, bool enableMaskAnimation);

private:
    Wired<TextureImage> _card{this, "_card"};
    Wired<Node> _bottomMask{this, "_bottomMask"};
    Wired<Node> _topMask{this, "_topMask"};
};
