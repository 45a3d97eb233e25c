#pragma once

#include "framework/adv/view/ADVViewBackground.h"
#include "shared/objects/Card.h"

namespace Orvel::ADV {

// The game's backdrop: it keeps the shape of its picture, and frames the illustration of a card by the head.
class ADVViewBackgroundQZV : public ADVViewBackground {
public:
    // Whose illustration comes next; null for any other picture.
    std::shared_ptr<const ::Shared::Objects::Card> Card;

protected:
    void UpdateSprite(Image& image, std::shared_ptr<Picture> sprite) override;
};

} // namespace Orvel::ADV
