#include "features/options/sounds/packs/LiveSEPurchaseView.h"

#include "features/exchange/ExchangeItemRequiredView.h"
#include "framework/ui/OnPress.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/text/TermLabel.h"

REGISTER_COMPONENT(LiveSEPurchaseView);

void LiveSEPurchaseView::SetData(LiveSEPackModel::Pointer pack)
{
    _model = pack;
    ShowTexture(pack->Master->GetTextureAsync(), _jacketImage);
    _packNameText->SetText(pack->Master->Name);
    _summaryText->SetText(pack->Master->Summary);
    // The price can be null, because an update of the tables may have ended the sale while the list is open.
    const LiveSEPackPurchaseMaster* price = pack->Purchase();
    _requireStockView->SetActive(price != nullptr);
    if (price)
        _requireStockView->Render(price->RequiredStockId, price->RequiredAmount);
    // The button can also be pressed by a player who cannot afford the pack. They are then told what is missing.
    _purchaseButton->SetInteractable(pack->Master->IsValidTerm() && pack->IsOnSale());
    TermLabel::ShowEnd(_limitText, pack->NearEndOfSale());
}

void LiveSEPurchaseView::OnWake()
{
    OnPress(this, _purchaseButton, [this] { _onPurchase.Emit(_model); });
}
