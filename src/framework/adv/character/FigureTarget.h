#pragma once

namespace Orvel::Addons::Live2D {

// Returns the height, in pixels, of the texture into which a camera draws an animated character. With a graphics
// card, it is twice the height of the screen. Without one, it is only a little more than the height of the screen, to
// save time.
int FigureTargetHeight();

} // namespace Orvel::Addons::Live2D
