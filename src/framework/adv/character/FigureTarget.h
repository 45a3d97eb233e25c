#pragma once

namespace Orvel::Addons::Live2D {

// Returns the height, in pixels, of the texture into which a camera draws a moving figure. It is twice the screen's
// height, but only a little more than the screen's height when there is no graphics card and the processor has to draw.
int FigureTargetHeight();

} // namespace Orvel::Addons::Live2D
