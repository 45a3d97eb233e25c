#pragma once

#include <memory>
#include <string>
#include <string_view>

namespace Engine {

class Picture;

// Pictures that do not ship with the program, such as those of a downloaded archive. Picture::Load() finds them by name
// too. This class does not keep the pictures alive, so the code that adds a picture must also hold it.
class RegisteredPictures {
public:
    static void Add(std::string name, const std::shared_ptr<Picture>& picture);
    // Returns the picture with this name, or null. If several pictures have this name, returns the one that was added
    // last.
    static std::shared_ptr<Picture> Find(std::string_view name);
};

} // namespace Engine
