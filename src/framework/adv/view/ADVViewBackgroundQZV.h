#pragma once

#include "framework/adv/view/ADVViewBackground.h"
#include "shared/objects/Card.h"

namespace Orvel::ADV {

// A background for stories that keeps the aspect ratio of its picture. The illustration of a card is placed so that the
// character's head is in view.
class ADVViewBackgroundQZV : public ADVViewBackground {
public:
    // The card whose illustration is shown next. Null when the next picture is not an illustration of a card.
    std::shared_ptr<const ::Shared::Objects::Card> Card;

protected:
    void UpdateSprite(Image& image, std::shared_ptr<Picture> sprite) override;
};

} // namespace Orvel::ADV
