#pragma once

#include "tools/compose/score/Song.h"

// Scales and chords. A key is given as the pitch of its first step.
namespace Compose {

// Removes a step such as "5", "b3" or "#4" from the start of a text, and returns how many semitones it is above the
// key.
int TakeStep(std::string_view& text);

// Reads a chord such as "6m9", "4" or "1/3". When only the step is given, the chord is major, minor or diminished, as
// the key has it.
Chord ParseChord(std::string_view text, int key);

// Moves a pitch up by some steps of the scale, or down when `steps` is negative. A pitch that is not in the scale
// counts as the step below it.
int MoveInScale(int pitch, int steps, int key);

// Returns the pitches that a mark takes from a chord. x, X and o take all of it, as near as possible to `lastVoicing`,
// and store the result there. r, t, f, s and n take the root, third, fifth, seventh and ninth; capitals take them an
// octave higher.
std::vector<int> PitchesFrom(const Chord& chord, char mark, const Knobs& voice, std::vector<int>& lastVoicing);

} // namespace Compose
