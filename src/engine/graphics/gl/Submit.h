#pragma once

namespace Engine {

class DrawList;
class RenderTexture;

// Draws the list into the target, over what is already there.
void Submit(const DrawList& list, RenderTexture& target);

} // namespace Engine
