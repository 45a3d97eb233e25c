#pragma once

#include <memory>
#include <string>
#include <string_view>

namespace Engine {

class Picture;

// Pictures that are not packaged, such as those of an archive, and that Picture::Load finds by name all the same, for
// as long as somebody holds them.
class LentPictures {
public:
    static void Add(std::string name, const std::shared_ptr<Picture>& picture);
    // The youngest of that name, or null.
    static std::shared_ptr<Picture> Find(std::string_view name);
};

} // namespace Engine
