#include "engine/motion/Curve.h"

#include "core/Numbers.h"
#include "core/Strings.h"
#include "engine/scene/Field.h"
#include "engine/scene/SettingText.h"

#include <algorithm>

#include <fmt/core.h>

namespace Engine {

Curve::Curve(std::vector<Key> keys) : _keys(std::move(keys))
{
    std::ranges::stable_sort(_keys, {}, &Key::time);
}

float Curve::Evaluate(float time) const
{
    if (_keys.empty())
        return Clamp01(time);
    const auto next = std::ranges::upper_bound(_keys, time, {}, &Key::time);
    if (next == _keys.begin())
        return next->value;
    const Key& last = *(next - 1);
    if (next == _keys.end())
        return last.value;
    return LerpUnclamped(last.value, next->value, Eased(next->ease, InverseLerp(last.time, next->time, time)));
}

std::vector<KeyText> ParseKeys(std::string_view text)
{
    std::vector<KeyText> keys;
    for (const std::string_view entry : SplitSettingList(text, false)) {
        const auto colon = entry.find(':');
        if (colon == entry.npos)
            throw FieldError(fmt::format("'{}' is not a key such as '0.3: 1 OutQuad'", entry));

        KeyText key{0, Trim(entry.substr(colon + 1)), Ease::Linear};
        ParseSetting(entry.substr(0, colon), key.time);
        if (!keys.empty() && key.time < keys.back().time)
            throw FieldError(fmt::format("the time of '{}' is earlier than that of the key before it", entry));

        if (const auto blank = key.value.rfind(' '); blank != key.value.npos) {
            if (const auto ease = ParseEnum<Ease>(key.value.substr(blank + 1))) {
                key.ease = *ease;
                key.value = Trim(key.value.substr(0, blank));
            }
        }
        keys.push_back(key);
    }
    return keys;
}

void ParseSetting(std::string_view text, Curve& value)
{
    std::vector<Curve::Key> keys;
    for (const KeyText& key : ParseKeys(text))
        ParseSetting(key.value, keys.emplace_back(key.time, 0.0f, key.ease).value);
    value = Curve(std::move(keys));
}

} // namespace Engine
