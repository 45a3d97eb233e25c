#include "ui/views/UnitLogo.h"

#include "core/Numbers.h"
#include "master/cards/CardMaster.h"
#include "master/characters/CharacterMaster.h"
#include "shared/objects/Card.h"

REGISTER_COMPONENT(UnitLogo);

void UnitLogo::Show(const UnitMaster* unit)
{
    SetActive(true);
    _unitLogo->SetPicture(At(*_unitLogoSprites, unit->ImageIndex()));
    _unitLogo->NativeSize();
}

void UnitLogo::Show(int unitId)
{
    if (const UnitMaster* unit = UnitMaster::GetOrDefault(unitId))
        Show(unit);
}

void UnitLogo::Show(const Shared::Objects::Card& card)
{
    Show(card.Master()->Character()->Unit());
}
