#pragma once

#include <string_view>

namespace Engine {

// One line of plain text that shows for a moment above everything else, and catches no touch.
class Toast {
public:
    static Toast& Get();
    virtual ~Toast() = default;

    // Takes the place of the one that is showing.
    virtual void Show(std::string_view text) = 0;
};

} // namespace Engine
