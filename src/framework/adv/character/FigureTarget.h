#pragma once

namespace Orvel::Addons::Live2D {

// How high the picture should be, in pixels, into which a camera draws a moving figure: twice the screen's height, but
// hardly more than that height where the processor draws.
int FigureTargetHeight();

} // namespace Orvel::Addons::Live2D
