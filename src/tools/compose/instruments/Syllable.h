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

// The sounds of a syllable such as "na", "sou" or "tien", and the shapes of the mouth for them. Times are in seconds
// from the beat. The vowel begins on the beat, so the consonants before it have negative times.
class Syllable {
public:
    Syllable(std::string_view letters, float noteLength);

    float LeadTime() const { return _leadTime; }
    const Mouth& MouthAt(float time) const;
    // How loud a voiced consonant (l, m, n, r, w, y) is at this time.
    float HumAt(float time) const;
    // NoiseAt() returns how loud the noise of the syllable is at this time. Only hisses (f, h, s) and stops (b, c, d,
    // g, k, p, t) make noise. NoiseHertz() returns the frequency of the noise. For an h, it has no meaning, see
    // IsAspirated().
    float NoiseAt(float time) const;
    float NoiseHertz() const;
    // True for an h. Its noise has no frequency of its own: it is breath, which sounds like the vowel after it, because
    // it goes through the same shape of the mouth.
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
