#pragma once

#include <filesystem>
#include <string>

namespace Engine {

struct SharedContent {
    std::string Text;
    std::string Address;           // may be empty
    std::filesystem::path Picture; // may be empty
};

// Lets the player send a text, a link or a picture to another app.
class ShareSheet {
public:
    static ShareSheet& Get();
    virtual ~ShareSheet() = default;

    virtual void Share(SharedContent content) = 0;
};

} // namespace Engine
