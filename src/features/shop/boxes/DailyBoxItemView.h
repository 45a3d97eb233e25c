#pragma once

#include "engine/streams/Timer.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "shared/services/PurchaseRecords.h"

namespace Engine {
class TextureImage;
}

// A daily box in the shop. While it runs, it can be bought again only in its last days.
class DailyBoxItemView : public Component {
public:
    // Call this only once for each view, because each call connects the buttons again.
    void SetData(const Shared::Services::ConsumablePurchaseItem& item);
    void SetExpireAt(std::optional<Date> expireAt);

    Event<>& OnPurchase() { return _purchaseButton->OnClick; }

private:
    void ShowRunning(Date expireAt);
    void ShowPurchasable(bool isHeld, bool canPurchase);

    Wired<TextureImage> _image{this, "_image"};
    Wired<Label> _name{this, "_name"};
    // The parent node of this label is shown and hidden, not the label itself.
    Wired<Label> _nextPurchasableTimeText{this, "_nextPurchasableTimeText"};
    Wired<Label> _purchaseButtonText{this, "_purchaseButtonText"};
    Wired<Label> _price{this, "_price"};
    Wired<Label> _expireAtOfPurchaseButtonText{this, "_expireAtOfPurchaseButtonText"};
    Wired<Node> _purchasedObject{this, "_purchasedObject"};
    Wired<Label> _expireAtOfPurchasedObjText{this, "_expireAtOfPurchasedObjText"};
    Wired<Button> _attentionButton{this, "_attentionButton"};
    Wired<Button> _detailButton{this, "_detailButton"};
    Wired<Button> _purchaseButton{this, "_purchaseButton"};
    Timer _countdown;
};
