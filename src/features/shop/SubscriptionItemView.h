#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "shared/services/PurchaseRecords.h"

class RewardIcon;

namespace Engine {
class TextureImage;
}

// A pass in the shop: its price, until when the player has it, and the bonus for buying it a few more times.
class SubscriptionItemView : public Component {
public:
    // Call this only once for each view. The purchase button stays disabled until SetExpireAt() is called.
    void SetData(const Shared::Services::SubscriptionPurchaseItem& item);
    // Shows the next bonus that the player gets for buying this pass several times, and how many purchases are left
    // until then. Call this again after each purchase.
    void ShowCountBonus(const Shared::Services::SubscriptionPurchaseItem& item);
    void SetExpireAt(std::optional<Date> expireAt);

    Event<>& OnPurchase() { return _purchaseButton->OnClick; }

private:
    Wired<TextureImage> _image{this, "_image"};
    Wired<Label> _name{this, "_name"};
    // The icon's parent node contains all parts of the bonus, and is hidden when there is none.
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
