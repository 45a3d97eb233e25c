#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "shared/services/PurchaseRecords.h"

class RewardIcon;

namespace Engine {
class TextureImage;
}

// A pass in the shop: what it costs, until when the player has it, and what the next purchases bring.
class SubscriptionItemView : public Component {
public:
    // Once. Nothing can be bought until the end is known, too.
    void SetData(const Shared::Services::SubscriptionPurchaseItem& item);
    // What the next purchases bring changes with each of them.
    void ShowCountBonus(const Shared::Services::SubscriptionPurchaseItem& item);
    void SetExpireAt(std::optional<Date> expireAt);

    Event<>& OnPurchase() { return _purchaseButton->OnClick; }

private:
    Wired<TextureImage> _image{this, "_image"};
    Wired<Label> _name{this, "_name"};
    // The bonus comes and goes with the icon's parent.
    Wired<RewardIcon> _countBonusIcon{this, "_countBonusIcon"};
    Wired<Label> _countBonusCountText{this, "_countBonusCountText"};
    Wired<Label> _countBonusRewardText{this, "_countBonusRewardText"};
    Wired<Label> _price{this, "_price"};
    Wired<Node> _subscribedObject{this, "_subscribedObject"};
    Wired<Label> _expireAtText{this, "_expireAtText"};
    Wired<Button> _attentionButton{this, "_attentionButton"};
    Wired<Button> _detailButton{this, "_detailButton"};
    Wired<Button> _purchaseButton{this, "_purchaseButton"};
};
