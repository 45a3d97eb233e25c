#include "features/club/items/ClubItemAbilityIconsView.h"

#include "core/Numbers.h"
#include "features/club/items/ClubItemTargetIcon.h"
#include "master/club/ClubItemMaster.h"

REGISTER_COMPONENT(ClubItemAbilityIconsView);

Task<> ClubItemAbilityIconsView::SetDataAsync(std::shared_ptr<const Shared::Objects::ClubItem> item)
{
    _special->SetActive(item->CanUseSpecialEffect() && !item->Master()->Spot()->IsDisk());
    _specialIconImage->SetPicture(At(*_specialIconSprites, std::to_underlying(item->EffectType)));

    const ClubItemDetailMaster* detail = item->GetDetail();
    _buff->SetActive(detail && detail->TargetType != ClubItemTargetType::None);
    return detail ? _buffIcon->SetDataAsync(detail->TargetType, detail->TargetId) : Task<>();
}
