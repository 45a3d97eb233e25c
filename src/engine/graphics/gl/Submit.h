#pragma once

namespace Engine {

class DrawList;
class RenderTexture;

// Draws the list over what the target holds.
void Submit(const DrawList& list, RenderTexture& target);

} // namespace Engine
