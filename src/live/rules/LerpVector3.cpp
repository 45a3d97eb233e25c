#include "live/rules/LerpVector3.h"

#include "live/rules/OffsetPowEase.h"

namespace {

const OffsetPowEase laneEase(1.15f, 0.03f);

} // namespace

Vector3 LerpVector3::Lerp(float rate) const
{
    return Engine::Lerp(From, To, laneEase.Convert(rate));
}

Vector3 LerpVector3::LerpUnclamped(float rate) const
{
    return Engine::LerpUnclamped(From, To, laneEase.Convert(rate));
}

void ParseSetting(std::string_view text, LerpVector3& value)
{
    const auto ends = ParsedSetting<std::vector<Vector3>>(text);
    if (ends.size() != 2)
        throw FieldError("expected two vectors, separated by a comma");
    value = {ends[0], ends[1]};
}
