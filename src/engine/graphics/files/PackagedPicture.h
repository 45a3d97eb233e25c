#pragma once

#include <memory>
#include <string_view>

namespace Engine {

class Picture;

// Reads the sizes of a packaged picture. Its pixels are decoded when they are first needed. Other code calls
// Picture::Load(), which gives all callers the same object.
std::shared_ptr<Picture> ReadPackagedPicture(std::string_view name);

} // namespace Engine
