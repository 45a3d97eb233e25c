#pragma once

#include <string_view>

namespace Engine {

// A line of plain text that is shown for a few seconds above everything else. It does not block touches.
class Toast {
public:
    static Toast& Get();
    virtual ~Toast() = default;

    // Replaces the text that is being shown.
    virtual void Show(std::string_view text) = 0;
};

} // namespace Engine
