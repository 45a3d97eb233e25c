#pragma once

#include <memory>
#include <string_view>

namespace Engine {

class Picture;

// Reads the size and the border of a picture that ships with the program. The pixels are decoded when they are first
// needed. To get a picture, call Picture::Load(), which uses this function and caches the pictures.
std::shared_ptr<Picture> ReadPackagedPicture(std::string_view name);

} // namespace Engine
