#pragma once

#include "engine/canvas/Canvas.h"
#include "ui/screen/ScreenUtility.h"

class CanvasScalerExtensions {
public:
    // Gives the canvas the reference resolution that lies as the screen does.
    static void SwapScreenResolution(Ref<Canvas> canvas)
    {
        const bool isPortrait = ScreenUtility::GetOrientation() == ScreenOrientation::Portrait;
        canvas->SetReferenceResolution(isPortrait ? Vector2{1080, 1920} : Vector2{1920, 1080});
    }
};
