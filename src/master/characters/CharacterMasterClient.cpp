#include "master/characters/CharacterMaster.h"

#include "engine/math/Color.h"

Color UnitMaster::GetUnitColor() const
{
    constexpr int UnitKnownBySubColor = 2;
    return ParseColor(Id == UnitKnownBySubColor ? SubColorCode : MainColorCode).value_or(Color());
}
