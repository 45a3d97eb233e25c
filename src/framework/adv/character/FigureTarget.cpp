#include "framework/adv/character/FigureTarget.h"

#include "core/Numbers.h"
#include "engine/app/Screen.h"
#include "engine/graphics/gl/GraphicsDevice.h"

int Orvel::Addons::Live2D::FigureTargetHeight()
{
    const float fineness = GraphicsDevice::IsStarted() && GraphicsDevice::IsSoftware() ? 1.3f : 2;
    return std::max(1, RoundToInt(fineness * Screen::Size().y));
}
