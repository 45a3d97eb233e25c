#pragma once

#include <compare>
#include <string>

namespace Engine {

// The sort key of a text, in the order that readers in Taiwan expect: digits, then Chinese characters by their number
// of strokes, then Zhuyin, then Latin letters. The empty text comes first.
class CollationKey {
public:
    // Not explicit, so that a text can be passed wherever a sort key is expected.
    CollationKey(const std::string& text);
    auto operator<=>(const CollationKey&) const = default;

private:
    std::string _key;
};

} // namespace Engine
