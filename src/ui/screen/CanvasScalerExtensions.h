#pragma once

#include "engine/canvas/Canvas.h"
#include "ui/screen/ScreenUtility.h"

class CanvasScalerExtensions {
public:
    // Sets the canvas's reference resolution to portrait format if the screen is upright, otherwise to landscape
    // format. Despite the name, the resolution of the screen does not change.
    static void SwapScreenResolution(Ref<Canvas> canvas)
    {
        const bool isPortrait = ScreenUtility::GetOrientation() == ScreenOrientation::Portrait;
        canvas->SetReferenceResolution(isPortrait ? Vector2{1080, 1920} : Vector2{1920, 1080});
    }
};
