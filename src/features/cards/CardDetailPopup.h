#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/objects/Card.h"

class AttributeIcon;
class RarityStarIcon;

// A card's illustration and values, without what the player's characters add to them.
class CardDetailPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Done when it has opened.
    Task<> ShowAsync(std::shared_ptr<Shared::Objects::Card> card);

private:
    Wired<TextureImage> _illust{this, "_illust"};
    Wired<AttributeIcon> _attributeIcon{this, "_attributeIcon"};
    Wired<RarityStarIcon> _rarityIcon{this, "_rarityIcon"};
    Wired<Label> _level{this, "_level"};
    Wired<Label> _totalParameter{this, "_totalParameter"};
    Wired<Label[]> _parameters{this, "_parameters"};
    Wired<Label> _skillName{this, "_skillName"};
};
