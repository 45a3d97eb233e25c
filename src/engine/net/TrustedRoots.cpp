#include "engine/net/TrustedRoots.h"

#include "core/Places.h"

namespace Engine {

std::filesystem::path TrustedRootsFile()
{
    return Places::Data() / "roots.pem";
}

} // namespace Engine
