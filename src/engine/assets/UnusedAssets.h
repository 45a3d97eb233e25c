#pragma once

namespace Engine {

// Gives back the memory of pictures and layouts that nothing shows any more. It takes some hundredths of a second: for
// the moment between two screens.
void UnloadUnusedAssets();

} // namespace Engine
