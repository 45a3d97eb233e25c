#pragma once

// From the scene tree to a draw list.
namespace Engine {

class Camera;
class Canvas;
class DrawList;

// Its graphics in document order, with masks and the alpha of groups. Canvases and worlds below it are left out.
void AddCanvas(DrawList& list, Canvas& canvas);

// The graphics outside canvases and the canvases in the world that the camera sees, and those that were given to it:
// by order, then the farther first, then in document order.
void AddWorld(DrawList& list, Camera& camera);

} // namespace Engine
