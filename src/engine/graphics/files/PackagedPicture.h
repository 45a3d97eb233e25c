#pragma once

#include <memory>
#include <string_view>

namespace Engine {

class Picture;

// Reads a packaged picture's measures; its pixels are decoded when it is first drawn. Picture::Load shares the result.
std::shared_ptr<Picture> ReadPackagedPicture(std::string_view name);

} // namespace Engine
