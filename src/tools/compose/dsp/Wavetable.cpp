#include "tools/compose/dsp/Wavetable.h"

#include <mutex>

namespace Compose {
namespace {

float PartialOf(std::string_view wave, int partial)
{
    const auto number = static_cast<float>(partial);
    const bool isOdd = partial % 2 == 1;
    if (wave == "saw")
        return 1 / number;
    if (wave == "square")
        return isOdd ? 1.3f / number : 0;
    if (wave == "pulse")
        return 1.4f * std::sin(HalfTurn * number * 0.22f) / number;
    if (wave == "triangle")
        return isOdd ? (partial % 4 == 1 ? 1.2f : -1.2f) / (number * number) : 0;
    if (wave == "sine")
        return partial == 1 ? 1 : 0;
    if (wave == "glottis")
        return 0.3f / std::pow(number, 0.35f);
    if (wave == "organ") {
        constexpr std::array drawbars{0.6f, 0.5f, 0.28f, 0.16f, 0.0f, 0.1f, 0.0f, 0.12f};
        return partial <= std::ssize(drawbars) ? drawbars[partial - 1] : 0;
    }
    throw std::runtime_error(
        fmt::format("there is no wave \"{}\"; use saw, square, pulse, triangle, sine, glottis or organ", wave));
}

} // namespace

Wavetable::Wavetable(std::string_view wave, int partialCount) : _samples(Size)
{
    Channel sine(Size);
    for (int index = 0; index < Size; ++index)
        sine[index] = Amplitude * std::sin(FullTurn * index / Size);
    for (int partial = 1; partial <= partialCount; ++partial)
        if (const float strength = PartialOf(wave, partial); strength != 0)
            for (int index = 0; index < Size; ++index)
                _samples[index] += strength * sine[index * partial % Size];
}

const Wavetable& Wavetable::Of(std::string_view wave, float highestHertz)
{
    // All tones within half an octave use the same table.
    const int halfOctaves = static_cast<int>(2 * std::log2(std::max(highestHertz, 20.0f) / 20)) + 1;
    const int partialCount = std::max(1, static_cast<int>(1000 / std::exp2(halfOctaves / 2.0f)));

    static std::mutex mutex;
    static std::map<std::pair<std::string, int>, Wavetable> tables;
    const std::lock_guard lock(mutex);
    const std::pair key{std::string(wave), partialCount};
    if (!tables.contains(key))
        tables.emplace(key, Wavetable(wave, partialCount));
    return tables.at(key);
}

} // namespace Compose
