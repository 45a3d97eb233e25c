#include "features/options/sounds/packs/LiveSEPackDetailPopup.h"

#include "ui/effects/TextureExtensions.h"
#include "ui/text/LoopText.h"
#include "ui/text/TermLabel.h"

REGISTER_COMPONENT(LiveSEPackDetailPopup, QZVPopupContentBase);

Task<> LiveSEPackDetailPopup::ShowAsync(LiveSEPackModel::Pointer pack)
{
    SetTitle(CommonTextType::LiveSEPackDetail);
    ShowTexture(pack->Master->GetTextureAsync(), _jacketImage);
    _packName->SetText(pack->Master->Name);
    _categoryName->SetText(EnumText(pack->Master->Category));
    _summary->SetText(pack->Master->Summary);
    TermLabel::ShowEnd(_availableLimitText, pack->NearEndOfUse());
    TermLabel::ShowEnd(_purchaseLimitText, pack->NearEndOfSale());

    co_await AddCloseButtonAsync();
    co_await ShowAsync();
    _packName->Play();
}
