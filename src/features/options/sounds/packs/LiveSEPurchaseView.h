#pragma once

#include "engine/streams/Subject.h"
#include "features/options/sounds/LiveSEPackModel.h"

class ExchangeItemRequiredView;

// Shows a pack that the player does not have, with its price and a button to buy it.
class LiveSEPurchaseView : public Component {
public:
    void SetData(LiveSEPackModel::Pointer pack);
    const Stream<LiveSEPackModel::Pointer>& OnPurchase() const { return _onPurchase; }

protected:
    void OnWake() override;

private:
    Wired<Image> _jacketImage{this, "_jacketImage"};
    Wired<Button> _purchaseButton{this, "_purchaseButton"};
    Wired<Label> _packNameText{this, "_packNameText"};
    Wired<Label> _summaryText{this, "_summaryText"};
    Wired<Label> _limitText{this, "_limitText"};
    Wired<ExchangeItemRequiredView> _requireStockView{this, "_requireStockView"};
    LiveSEPackModel::Pointer _model;
    Subject<LiveSEPackModel::Pointer> _onPurchase;
};
