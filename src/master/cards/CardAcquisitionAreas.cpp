#include "master/cards/CardMaster.h"
#include "shared/logic/OpenSources.h"

CardAcquisitionAreas CardMaster::GetAcquisitionAreas() const
{
    return OpenSources().WaysTo(this);
}
