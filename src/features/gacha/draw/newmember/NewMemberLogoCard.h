#pragma once

#include "engine/graphics/TextureImage.h"

class NewMemberAnimationModel;

// One card of the picture that ends a gacha's announcement.
class NewMemberLogoCard : public Component {
public:
    // Gives the rectangle of the illustration. With the mask the card is uncovered, every second one upwards.
    Ref<Rect> Render(int index, const NewMemberAnimationModel& model, bool enableMaskAnimation);

private:
    Wired<TextureImage> _card{this, "_card"};
    Wired<Node> _bottomMask{this, "_bottomMask"};
    Wired<Node> _topMask{this, "_topMask"};
};
