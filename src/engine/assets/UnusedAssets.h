#pragma once

namespace Engine {

// Frees the pictures and layouts that nothing refers to any more. This takes some hundredths of a second, so call it
// between two screens.
void UnloadUnusedAssets();

} // namespace Engine
