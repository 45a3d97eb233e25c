#pragma once

#include "engine/graphics/Bitmap.h"
#include "engine/tasks/Task.h"

#include <memory>

namespace Engine {

class Camera;
class RenderTexture;
class Texture;

// Draws the scenes, but only on request: the window asks for it in every frame, a test when it checks what is shown.
namespace Renderer {

// Draws the cameras and then the canvases, in their present state. The size of the texture is the screen's size times
// Screen::RenderScale(). The next call draws into the same texture again, unless this size has changed.
const std::shared_ptr<RenderTexture>& DrawScreen();

// Draws the screen and returns its pixels. For example, `WritePng(file, Renderer::Snapshot())` saves a screenshot.
Bitmap Snapshot();

// Draws what the camera sees. Camera::Render() calls this.
void Draw(Camera& camera);

} // namespace Renderer

// Waits until the end of this frame, then returns a picture of the screen. The texture is readable, and nothing else
// uses it.
Task<std::shared_ptr<Texture>> CaptureScreen();

} // namespace Engine
