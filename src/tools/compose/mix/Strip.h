#pragma once

#include "tools/compose/dsp/Stereo.h"
#include "tools/compose/score/Song.h"

namespace Compose {

// Turns the dry sound of a voice into the one that is mixed: applies the voice's own effects, brings it to its level,
// and follows its ramps.
void ApplyStrip(const Song& song, const Voice& voice, Stereo& sound);

// Turns a sound down at each stroke of the voice named "kick", so that the kick can be heard. `depth` is the share that
// is taken away. After `beats` beats, the sound is as loud as before.
void Duck(const Song& song, float depth, float beats, Stereo& sound);

// Adds the sound of a voice to the input of a shared effect. `knob` is "room", "hall" or "echo". The voice's knob of
// this name tells how loud its sound is there.
void Send(const Song& song, const Voice& voice, const std::string& knob, const Stereo& sound, Stereo& input);

} // namespace Compose
