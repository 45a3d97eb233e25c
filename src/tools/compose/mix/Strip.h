#pragma once

#include "tools/compose/dsp/Stereo.h"
#include "tools/compose/score/Song.h"

namespace Compose {

// Takes the dry sound of a voice through its own effects, brings it to its level, and moves what the score moves.
void ApplyStrip(const Song& song, const Voice& voice, Stereo& sound);

// Makes room for the voice named "kick": takes `depth` away with each stroke, and gives it back within `beats`.
void Duck(const Song& song, float depth, float beats, Stereo& sound);

// Adds a voice to the input of "room", "hall" or "echo", as loud as its knob of that name says.
void Send(const Song& song, const Voice& voice, const std::string& knob, const Stereo& sound, Stereo& input);

} // namespace Compose
