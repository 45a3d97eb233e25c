#pragma once

#include "engine/motion/Ease.h"

#include <string>

namespace Orvel::Addons::Live2D {

// The words in which scripts say where and how large moving characters stand, and how they get there.
// A word that is not known counts as 中央, ロング, 中 or 線形.
struct ADVCommandParameterDictionary {
    // From the middle of the canvas. "数値=0.5" is half the way to the right edge.
    static float GetCanvasPosX(const std::string& posString, float canvasWidth);
    // Closer framings keep the face, which the table of face positions finds by the character's name, in the picture.
    static float GetCanvasPosY(const std::string& objName, const std::string& scaleString, float characterDisplayPosY,
                               float canvasHeight);
    static float GetScaleValue(const std::string& scaleString);
    // Canvas units in a second.
    static float GetSpeedValue(const std::string& speedString);
    static Ease GetEaseEnum(const std::string& easeString);

    static bool IsPosition(const std::string& posString);
    static bool IsScale(const std::string& scaleString);
    static bool IsSpeed(const std::string& speedString);
    static bool IsEase(const std::string& easeString);
};

} // namespace Orvel::Addons::Live2D
