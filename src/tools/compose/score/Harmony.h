#pragma once

#include "tools/compose/score/Song.h"

// Scales and chords. A key is the pitch of its step 1.
namespace Compose {

// Takes a step such as "5", "b3" or "#4" off the front of a text and gives its semitones above the key.
int TakeStep(std::string_view& text);

// "6m9", "4", "1/3". A bare step is major, minor or diminished as the key has it.
Chord ParseChord(std::string_view text, int key);

// So many steps of the scale higher. A pitch outside the scale counts as the step below it.
int MoveInScale(int pitch, int steps, int key);

// What a mark takes from a chord. x, X and o: all of it, as near as can be to `lastVoicing`, which they replace.
// r, t, f, s and n: its root, third, fifth, seventh and ninth; capitals an octave higher.
std::vector<int> PitchesFrom(const Chord& chord, char mark, const Knobs& voice, std::vector<int>& lastVoicing);

} // namespace Compose
