#pragma once

#include "engine/motion/Ease.h"

#include <string_view>
#include <vector>

namespace Engine {

// A number over time, told by keys. Before the first key and after the last their values hold.
// Without keys it runs straight from (0, 0) to (1, 1).
class Curve {
public:
    struct Key {
        float time = 0;
        float value = 0;
        Ease ease = Ease::Linear; // Of the stretch that leads to this key.

        bool operator==(const Key&) const = default;
    };

    Curve() = default;
    explicit Curve(std::vector<Key> keys);

    // By time.
    const std::vector<Key>& Keys() const { return _keys; }
    float EndTime() const { return _keys.empty() ? 1 : _keys.back().time; }
    float Evaluate(float time) const;

    bool operator==(const Curve&) const = default;

private:
    std::vector<Key> _keys;
};

// One key as it is written in layouts and clips: "0.3: 1.2 OutQuad". The ease may be left out.
struct KeyText {
    float time;
    std::string_view value;
    Ease ease;
};

// Keys are separated by commas, and their times do not fall. Throws FieldError.
std::vector<KeyText> ParseKeys(std::string_view text);

// "0: 0, 0.3: 1.2 OutQuad, 1: 1"
void ParseSetting(std::string_view text, Curve& value);

} // namespace Engine
