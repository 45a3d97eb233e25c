#pragma once

#include "engine/graphics/TextureImage.h"
#include "features/cards/illust/PremiumCardManager.h"

class AttributeIcon;
class CardFrame;
class CardStackCountIcon;
class RarityStarIcon;

// Shows a card's whole illustration in its frame. The illustration of the last limit break is animated.
class CardIllustView : public Component {
public:
    Ref<TextureImage> Illust() const { return _cardIllust; }

    // The task ends when the illustration is shown.
    Task<> SetDataAsync(const Shared::Objects::Card& card);
    void SetData(const Shared::Objects::Card& card) { SetDataAsync(card).Forget(); }

private:
    Wired<TextureImage> _cardIllust{this, "_cardIllust"};
    Wired<AttributeIcon> _attributeIcon{this, "_attributeIcon"};
    Wired<RarityStarIcon> _rarityIcon{this, "_rarityIcon"};
    Wired<CardStackCountIcon> _stackCountIcon{this, "_stackCountIcon"};
    Wired<CardFrame> _cardFrame{this, "_cardFrame"};
    CardIllustSource _source;
};
