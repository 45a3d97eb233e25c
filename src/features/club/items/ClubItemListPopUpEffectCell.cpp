#include "features/club/items/ClubItemListPopUpEffectCell.h"

#include "features/club/items/ClubItemTargetIcon.h"
#include "master/club/ClubItemMaster.h"
#include "shared/helpers/CommonTexts.h"

REGISTER_COMPONENT(ClubItemListPopUpEffectCell);

void ClubItemListPopUpEffectCell::SetData(ClubItemTargetType type, int targetId, float effectValue)
{
    _icon->SetDataAsync(type, targetId).Forget();
    _name->SetText(ClubItemTargetTypeExtensions::GetName(type, targetId));
    _effectText->SetText(Format(CommonTextType::ClubItemParameterUp, effectValue));
}
