#pragma once

#include "engine/motion/Ease.h"

#include <string>

namespace Orvel::Addons::Live2D {

// Translates the words that scripts use for the position, size, speed and easing of animated characters. An unknown
// word counts as 中央 (centre), ロング (long shot), 中 (medium speed) or 線形 (linear).
struct ADVCommandParameterDictionary {
    // Returns the x position in canvas units, counted from the middle of the canvas. "数値=0.5" is halfway to the right
    // edge.
    static float GetCanvasPosX(const std::string& posString, float canvasWidth);
    // Returns the y position for the character `objName` in the size `scaleString`. A larger character is moved so that
    // the face stays in the picture. The table of face positions tells where the face is.
    static float GetCanvasPosY(const std::string& objName, const std::string& scaleString, float characterDisplayPosY,
                               float canvasHeight);
    static float GetScaleValue(const std::string& scaleString);
    // In canvas units per second.
    static float GetSpeedValue(const std::string& speedString);
    static Ease GetEaseEnum(const std::string& easeString);

    static bool IsPosition(const std::string& posString);
    static bool IsScale(const std::string& scaleString);
    static bool IsSpeed(const std::string& speedString);
    static bool IsEase(const std::string& easeString);
};

} // namespace Orvel::Addons::Live2D
