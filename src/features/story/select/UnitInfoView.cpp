#include "features/story/select/UnitInfoView.h"

#include "master/characters/CharacterMaster.h"
#include "ui/views/UnitLogo.h"

REGISTER_COMPONENT(UnitInfoView);

void UnitInfoView::SetData(int unitId, int unitRank)
{
    const UnitMaster* unit = UnitMaster::GetOrDefault(unitId);
    _logo->SetActive(unit != nullptr);
    if (unit) {
        _logo->Show(unit);
        _background->SetColor(unit->GetUnitColor());
    }
    _rank->GetNode()->Parent()->SetActive(unitRank > 0);
    _rank->SetNumber(unitRank);
}
