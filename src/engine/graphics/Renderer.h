#pragma once

#include "engine/graphics/Bitmap.h"
#include "engine/tasks/Task.h"

#include <memory>

namespace Engine {

class Camera;
class RenderTexture;
class Texture;

// Draws the scenes. Nothing is drawn unless somebody asks: the window does in every frame, a test when it wants to
// look.
namespace Renderer {

// Cameras, then canvases, as things stand now. The texture has the screen's size times its render scale, and is used
// again for the next picture.
const std::shared_ptr<RenderTexture>& DrawScreen();

// The same, read back: `WritePng(file, Renderer::Snapshot())`.
Bitmap Snapshot();

// What Camera::Render does.
void Draw(Camera& camera);

} // namespace Renderer

// The picture of this frame, once that is complete. The texture is readable and the caller's own.
Task<std::shared_ptr<Texture>> CaptureScreen();

} // namespace Engine
