#pragma once

#include "features/map/MapObject.h"

// What stands on a map besides people. It looks after its own taps, and loads on when the map is shown already.
class MapStaticObject : public MapObject<MapStaticObjectData> {};
