#include "features/club/ClubItemDetailPopUp.h"

#include "master/club/ClubItemMaster.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(ClubItemDetailPopUp, QZVPopupContentBase);

namespace {

std::string SpotNames(const ClubItemMaster* item)
{
    std::string names;
    for (const ClubItemSpotMaster* spot : ClubItemSpotMaster::GetList())
        if (spot->CanSet(item->Spot()))
            names += (names.empty() ? "" : GetText(CommonTextType::ListItemBullet)) + spot->Name;
    return names;
}

} // namespace

Task<> ClubItemDetailPopUp::ShowAsync(std::shared_ptr<Shared::Objects::ClubItem> item)
{
    const ClubItemMaster* master = item->Master();
    const ClubItemDetailMaster* detail = item->GetDetail();
    SetTitle(master->Name);
    TextureExtensions::BindAsync(master->GetIconAsync(), _icon).Forget();
    _spotText->SetText(SpotNames(master));
    _effectText->SetText(detail ? detail->GetEffectString() : GetText(CommonTextType::None));
    _descriptionText->SetText(master->Description);
    _maxLevelWarningText->SetActive(item->Level > 1);

    co_await AddCloseButtonAsync(CommonTextType::Close);
    co_await ShowAsync();
}
