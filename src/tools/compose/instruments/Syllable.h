#pragma once

#include <array>
#include <string_view>
#include <vector>

namespace Compose {

// One resonance of the mouth.
struct Formant {
    float Hertz;
    float Decibels;
    float Width; // in hertz
};
using Mouth = std::array<Formant, 5>;

// What the mouth does for a syllable such as "na", "sou" or "tien". Times are seconds since the beat: the vowel begins
// on it, and consonants come before.
class Syllable {
public:
    Syllable(std::string_view letters, float noteLength);

    float LeadTime() const { return _leadTime; }
    const Mouth& MouthAt(float time) const;
    // How loud a sounding consonant (l, m, n, r, w, y) is.
    float HumAt(float time) const;
    // How loud a hiss (f, h, s) or a stop (b, c, d, g, k, p, t) is, and where.
    float NoiseAt(float time) const;
    float NoiseHertz() const;
    // An h is only breath through the vowel.
    bool IsAspirated() const { return _noise == 'h'; }

private:
    struct Step {
        float Time;
        const Mouth* Shape;
    };

    std::vector<Step> _steps;
    float _leadTime = 0;
    char _noise = 0;
};

} // namespace Compose
