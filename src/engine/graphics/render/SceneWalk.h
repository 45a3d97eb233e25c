#pragma once

#include "engine/math/Matrix.h"

// From the scene tree to a draw list.
namespace Engine {

class Camera;
class Canvas;
class DrawList;
class Graphic;
struct Mesh;

// For canvases that cover the screen.
Matrix ScreenToClip();

// The mesh of a graphic as fine as the list's target and view ask for.
const Mesh& MeshFor(const DrawList& list, Graphic& graphic);

// Its graphics in document order, with masks and the alpha of groups. Canvases and worlds below it are left out.
void AddCanvas(DrawList& list, Canvas& canvas);
// The same as it will look when the groups on it and above it have faded in.
void AddHiddenCanvas(DrawList& list, Canvas& canvas);

// The graphics outside canvases and the canvases in the world that the camera sees, and those that were given to it:
// by order, then the farther first, then in document order.
void AddWorld(DrawList& list, Camera& camera);

} // namespace Engine
