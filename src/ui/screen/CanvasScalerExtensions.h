#pragma once

#include "engine/canvas/Canvas.h"
#include "ui/screen/ScreenUtility.h"

class CanvasScalerExtensions {
public:
    // Sets the canvas's reference resolution to portrait or landscape format, depending on the screen.
    static void SwapScreenResolution(Ref<Canvas> canvas)
    {
        const bool isPortrait = ScreenUtility::GetOrientation() == ScreenOrientation::Portrait;
        canvas->SetReferenceResolution(isPortrait ? Vector2{1080, 1920} : Vector2{1920, 1080});
    }
};
