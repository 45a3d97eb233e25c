#pragma once

#include "tools/compose/dsp/Stereo.h"
#include "tools/compose/score/Song.h"

namespace Compose {

// Applies settings of a voice to its original sound: its own effects, its level, and the changes of the knobs `gain`,
// `low` and `high` during the song.
void ApplyStrip(const Song& song, const Voice& voice, Stereo& sound);

// Makes a sound softer at each stroke of the voice named "kick", so that the kick can be heard. Soft strokes, with the
// mark o, do not count. `depth` is the share by which the sound is reduced. After `beats` beats, it is as loud as
// before.
void Duck(const Song& song, float depth, float beats, Stereo& sound);

// Adds the sound of a voice to the input of a shared effect. `knob` is the name of the effect: "room", "hall" or
// "echo". The voice has a knob of the same name, which tells how much of its sound is added.
void Send(const Song& song, const Voice& voice, const std::string& knob, const Stereo& sound, Stereo& input);

} // namespace Compose
