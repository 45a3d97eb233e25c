#pragma once

#include "features/map/MapObject.h"

// An object on a map that is not a person. It handles its own taps, and may still be loading when the map is shown.
class MapStaticObject : public MapObject<MapStaticObjectData> {};
