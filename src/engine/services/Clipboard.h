#pragma once

#include <string>
#include <string_view>

namespace Engine {

class Clipboard {
public:
    static Clipboard& Get();
    virtual ~Clipboard() = default;

    virtual std::string Text() = 0;
    virtual void SetText(std::string_view text) = 0;
};

} // namespace Engine
