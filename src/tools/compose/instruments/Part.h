#pragma once

#include "tools/compose/dsp/Noise.h"
#include "tools/compose/dsp/Stereo.h"
#include "tools/compose/score/Song.h"

namespace Compose {

// A note in the form that the generators of sound need (see Generators.h). `Start` is counted in frames from the start
// of the song. All other times are in seconds from the start of the note.
struct Tone {
    struct Bend {
        float Time;
        float Pitch;
    };

    Frame Start = 0;
    float Length = 0;
    float CutOff = 1e9f; // seconds until the next note of the voice cuts off this note; only with the knob `mono`
    float Pitch = 60;
    float Velocity = 0.8f;
    char Mark = 'x';
    std::vector<Bend> Bends;
    float Glide = 0; // about how many seconds the tone takes to slide to the pitch of a bend
    std::string Syllable;
    std::uint32_t Seed = 1;

    float Gain() const { return Velocity * std::sqrt(Velocity); }
    float PitchAt(float time) const;
    float HighestPitch() const;
    // Returns the gain for cutting off the tone: 1 at first, then a short fade to 0, which it reaches at CutOff.
    float GateAt(float time, float fade = 0.006f) const { return FadeIn(CutOff - time, fade); }
};

// All tones that one voice has to play, and its settings.
struct Part {
    Part(const Song& song, const Voice& voice);

    const Knobs& Values;
    float BeatSeconds;
    std::vector<Tone> Tones;
};

// A value that moves to a target in a straight line, and reaches it after `ControlFrames` calls of Next(). MoveTo()
// must then be called again, even for the same target. Otherwise the value moves on beyond the target.
class Smoothed {
public:
    void MoveTo(float target) { _step = (target - _value) / ControlFrames; }
    float Next() { return _value += _step; }

private:
    float _value = 0;
    float _step = 0;
};

// Returns the position of the copy `index` when several copies of a sound are spread evenly from -1 to 1.
inline float SpreadOf(int index, int count)
{
    return count == 1 ? 0 : 2.0f * index / (count - 1) - 1;
}

} // namespace Compose
