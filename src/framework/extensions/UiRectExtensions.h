#pragma once

#include "engine/canvas/Rect.h"
#include "engine/motion/Animated.h"

namespace Orvel::Extensions {

class UiRectExtensions {
public:
    static void SetAnchoredPositionX(PlaceOf place, float x) { place.rect->SetX(x); }
    static void SetAnchoredPositionY(PlaceOf place, float y) { place.rect->SetY(y); }
    static void AddAnchoredPositionX(PlaceOf place, float x) { place.rect->SetX(place.rect->Position().x + x); }
    static void AddAnchoredPositionY(PlaceOf place, float y) { place.rect->SetY(place.rect->Position().y + y); }

    static void SetSizeDeltaX(PlaceOf place, float x) { place.rect->SetSizeDelta(0, x); }
    static void SetSizeDeltaY(PlaceOf place, float y) { place.rect->SetSizeDelta(1, y); }
    static void AddSizeDeltaX(PlaceOf place, float x) { SetSizeDeltaX(place, place.rect->SizeDelta().x + x); }
    static void AddSizeDeltaY(PlaceOf place, float y) { SetSizeDeltaY(place, place.rect->SizeDelta().y + y); }
};

} // namespace Orvel::Extensions
