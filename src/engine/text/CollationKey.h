#pragma once

#include <compare>
#include <string>

namespace Engine {

// Where a text stands in a list that somebody in Taiwan reads: digits, then Chinese characters by their strokes, then
// Zhuyin, then Latin. The empty text comes first.
class CollationKey {
public:
    // Not explicit: whoever sorts hands over the text itself.
    CollationKey(const std::string& text);
    auto operator<=>(const CollationKey&) const = default;

private:
    std::string _key;
};

} // namespace Engine
