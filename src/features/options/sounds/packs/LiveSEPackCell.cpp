#include "features/options/sounds/packs/LiveSEPackCell.h"

#include "features/options/sounds/packs/LiveSEPackDetailPopup.h"
#include "framework/popup/OpenPopup.h"
#include "ui/buttons/HoldButton.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/text/TermLabel.h"

REGISTER_COMPONENT(LiveSEPackCell);

void LiveSEPackCell::UpdateData(const LiveSEPackModel::Pointer& pack)
{
    if (std::exchange(_model, pack) != pack)
        ShowTexture(pack->Master->GetTextureAsync(), _jacketImage);
    _select->SetActive(pack->IsSelected);
    _newIcon->SetActive(pack->IsNew);
    _notOwned->SetActive(!pack->IsOwned);
    TermLabel::ShowRemaining(_availableLimitText, pack->NearEndOfUse());
    TermLabel::ShowRemaining(_purchaseLimitText, pack->NearEndOfSale());
}

void LiveSEPackCell::OnWake()
{
    _holdButton->OnHold().Subscribe(this, [this] { OpenPopupAsync<LiveSEPackDetailPopup>(_model).Forget(); });
}
