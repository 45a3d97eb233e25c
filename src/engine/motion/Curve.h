#pragma once

#include "engine/motion/Ease.h"

#include <string_view>
#include <vector>

namespace Engine {

// A number that changes over time, given by keys. Before the first key, the number has the value of the first key, and
// after the last key that of the last one. Without keys, it runs straight from 0 at time 0 to 1 at time 1.
class Curve {
public:
    struct Key {
        float time = 0;
        float value = 0;
        Ease ease = Ease::Linear; // for the way from the previous key to this one

        bool operator==(const Key&) const = default;
    };

    Curve() = default;
    explicit Curve(std::vector<Key> keys);

    // The keys, sorted by time.
    const std::vector<Key>& Keys() const { return _keys; }
    float EndTime() const { return _keys.empty() ? 1 : _keys.back().time; }
    float Evaluate(float time) const;

    bool operator==(const Curve&) const = default;

private:
    std::vector<Key> _keys;
};

// One key as it is written in layouts and clips, such as "0.3: 1.2 OutQuad". Without an ease, it is linear.
struct KeyText {
    float time;
    std::string_view value;
    Ease ease;
};

// Reads keys that are separated by commas. Throws FieldError when a key is malformed, or when its time is earlier than
// that of the key before it.
std::vector<KeyText> ParseKeys(std::string_view text);

// Reads a curve that is written like "0: 0, 0.3: 1.2 OutQuad, 1: 1".
void ParseSetting(std::string_view text, Curve& value);

} // namespace Engine
