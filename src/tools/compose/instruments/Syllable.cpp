#include "tools/compose/instruments/Syllable.h"

#include "tools/compose/dsp/Units.h"

namespace Compose {
namespace {

constexpr std::string_view Vowels = "aeiou";
constexpr std::string_view Hisses = "fhs";
constexpr std::string_view Stops = "bcdgkpt";

const Mouth* MouthOf(char letter)
{
    static const std::map<char, Mouth> mouths{
        {'a', {{{850, 0, 90}, {1250, -5, 100}, {2800, -19, 130}, {3700, -24, 140}, {4950, -40, 160}}}},
        {'e', {{{480, 0, 70}, {1950, -11, 100}, {2750, -15, 130}, {3700, -22, 150}, {4950, -40, 200}}}},
        {'i', {{{330, 0, 60}, {2300, -12, 100}, {3000, -14, 120}, {3800, -22, 150}, {4950, -40, 200}}}},
        {'o', {{{480, 0, 70}, {850, -7, 90}, {2750, -22, 120}, {3600, -28, 140}, {4950, -45, 180}}}},
        {'u', {{{340, 0, 60}, {720, -10, 80}, {2600, -28, 140}, {3500, -34, 170}, {4950, -50, 200}}}},
        {'y', {{{280, -4, 60}, {2250, -14, 100}, {3000, -16, 120}, {3800, -24, 150}, {4950, -44, 200}}}},
        {'w', {{{300, -4, 60}, {650, -14, 80}, {2500, -34, 140}, {3500, -40, 170}, {4950, -55, 200}}}},
        {'l', {{{360, -6, 70}, {1250, -16, 120}, {2800, -22, 150}, {3600, -30, 170}, {4950, -48, 200}}}},
        {'n', {{{260, -6, 90}, {1450, -26, 200}, {2400, -28, 220}, {3500, -36, 250}, {4950, -52, 260}}}},
        {'m', {{{240, -6, 90}, {1050, -28, 200}, {2250, -34, 220}, {3500, -40, 250}, {4950, -56, 260}}}},
        {'r', {{{380, -5, 80}, {1150, -14, 120}, {1650, -18, 130}, {3300, -30, 170}, {4950, -50, 200}}}},
    };
    const auto found = mouths.find(letter);
    return found == mouths.end() ? nullptr : &found->second;
}

} // namespace

Syllable::Syllable(std::string_view letters, float noteLength)
{
    const std::size_t firstVowel = std::min(letters.find_first_of(Vowels), letters.size());
    for (const char letter : letters.substr(0, firstVowel)) {
        if (const Mouth* shape = MouthOf(letter)) {
            _leadTime = 0.055f;
            _steps.push_back({-_leadTime, shape});
        } else if (Hisses.contains(letter) || Stops.contains(letter)) {
            _leadTime = Hisses.contains(letter) ? 0.06f : 0.025f;
            _noise = letter;
        }
    }

    std::string sung(letters.substr(firstVowel));
    std::erase_if(sung, [](char letter) { return !MouthOf(letter); });
    if (sung.empty())
        sung = "a";
    _steps.push_back({0, MouthOf(sung.front())});
    for (std::size_t index = 1; index < sung.size(); ++index) {
        const float time = std::max(0.08f, noteLength * (0.35f + 0.3f * index / sung.size()));
        _steps.push_back({std::min(time, 0.8f * noteLength), MouthOf(sung[index])});
    }
}

const Mouth& Syllable::MouthAt(float time) const
{
    // The mouth begins to move a little early, because it takes time to reach the next shape.
    const Mouth* shape = _steps.front().Shape;
    for (const Step& step : _steps)
        if (time >= step.Time - 0.012f)
            shape = step.Shape;
    return *shape;
}

float Syllable::HumAt(float time) const
{
    if (_steps.front().Time >= 0 || time >= 0.03f)
        return 0;
    return time < 0 ? std::max(0.35f, 0.5f + 0.35f * time / _leadTime) : 0.35f;
}

float Syllable::NoiseAt(float time) const
{
    if (Hisses.contains(_noise))
        return 0.5f * Decay(std::max(time - 0.01f, 0.0f), 0.02f);
    return Stops.contains(_noise) ? 0.7f * Decay(std::abs(time + 0.012f), 0.008f) : 0;
}

float Syllable::NoiseHertz() const
{
    return std::string_view("cst").contains(_noise) ? 6500 : std::string_view("gk").contains(_noise) ? 2200 : 1500;
}

} // namespace Compose
