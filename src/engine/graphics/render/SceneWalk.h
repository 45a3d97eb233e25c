#pragma once

#include "engine/math/Matrix.h"

// Collects the graphics of the scene tree in a draw list.
namespace Engine {

class Camera;
class Canvas;
class DrawList;
class Graphic;
struct Mesh;

// The projection for canvases that cover the screen.
Matrix ScreenToClip();

// Returns the mesh of the graphic, built for the resolution at which the list will show it.
const Mesh& MeshFor(const DrawList& list, Graphic& graphic);

// Adds the graphics of a canvas in document order, with masks and the alpha of groups. Leaves out what is drawn
// separately: inner canvases, and nodes that start a world (see Transform::StartsWorld).
void AddCanvas(DrawList& list, Canvas& canvas);
// Adds a canvas that is about to be faded in, as it will look afterwards: the alpha of the groups on its node and above
// is ignored.
void AddHiddenCanvas(DrawList& list, Canvas& canvas);

// Adds everything that the camera sees: graphics outside of canvases, canvases in the world, and canvases that were
// assigned to this camera. What has the lowest order is drawn first. Within the same order, the farthest comes first.
// At the same distance, graphics come in document order, and canvases after them.
void AddWorld(DrawList& list, Camera& camera);

} // namespace Engine
