#include "features/map/objects/MapStaticObject.h"

#include "core/Format.h"
#include "engine/layout/Layouts.h"
#include "master/town/MapObjectMaster.h"

REGISTER_COMPONENT(MapStaticObject);

Template<MapStaticObject> MapStaticObjectData::LoadObjectBase() const
{
    return Layouts::Load<MapStaticObject>(Format("Map{0}Object", EnumName(Master->Spot()->ObjectType)));
}
