#pragma once

#include "tools/compose/score/Song.h"

// Scales and chords. A key is given as the pitch of its first step.
namespace Compose {

// Removes a step such as "5", "b3" or "#4" from the start of a text, and returns how many semitones it is above the
// key.
int TakeStep(std::string_view& text);

// Reads a chord such as "6m9", "4" or "1/3". If only the step is given, the key decides whether the chord is major,
// minor or diminished.
Chord ParseChord(std::string_view text, int key);

// Moves a pitch up by `steps` steps of the scale, or down if `steps` is negative. A pitch between two steps is treated
// as the lower one.
int MoveInScale(int pitch, int steps, int key);

// Returns the pitches that a mark in the score takes from a chord:
// - x (medium), X (loud) and o (soft): the whole chord, with pitches near those of the voice's previous chord,
//   `lastVoicing`. The new pitches are then stored in `lastVoicing`.
// - r, t, f, s and n: only the root, third, fifth, seventh or ninth. If the knob `bass` is on, r is the bass note.
//   A chord of three notes has no seventh, so s is its root, an octave higher.
// - R, T, F, S and N: the same notes, an octave higher
std::vector<int> PitchesFrom(const Chord& chord, char mark, const Knobs& voice, std::vector<int>& lastVoicing);

} // namespace Compose
