#include "tools/compose/score/Knobs.h"

#include "core/Strings.h"

namespace Compose {

void Knobs::Set(std::span<const std::string> assignments, std::string_view known)
{
    const Words names = SplitWords(known);
    for (const std::string& assignment : assignments) {
        const Words sides = Split(assignment, '=');
        if (sides.size() != 2)
            throw std::runtime_error(fmt::format("\"{}\" must be written as name=value", assignment));
        if (!std::ranges::count(names, sides[0]))
            throw std::runtime_error(fmt::format("there is no knob \"{}\" here, only {}", sides[0], known));
        _values[sides[0]] = sides[1];
    }
}

std::string Knobs::Text(std::string_view name, std::string_view otherwise) const
{
    const auto found = _values.find(name);
    return found == _values.end() ? std::string(otherwise) : found->second;
}

float Knobs::Number(std::string_view name, float otherwise) const
{
    return Has(name) ? ToNumber(Text(name, "")) : otherwise;
}

int Knobs::Whole(std::string_view name, int otherwise) const
{
    return Has(name) ? ToWhole(Text(name, "")) : otherwise;
}

void Knobs::Fill(std::string_view name, std::span<float> numbers) const
{
    if (!Has(name))
        return;
    const Words given = Split(Text(name, ""), '/');
    if (given.size() > numbers.size())
        throw std::runtime_error(fmt::format("{} takes at most {} numbers", name, numbers.size()));
    std::ranges::transform(given, numbers.begin(), ToNumber);
}

} // namespace Compose
