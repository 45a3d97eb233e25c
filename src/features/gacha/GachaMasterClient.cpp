#include "master/gacha/GachaMaster.h"

#include "features/gacha/GachaSaveData.h"

bool GachaMaster::IsNew() const
{
    return !GachaSaveData::Load().CheckedGachaIDs.contains(Id);
}
