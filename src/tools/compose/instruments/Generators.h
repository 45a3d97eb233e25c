#pragma once

#include "tools/compose/instruments/Part.h"

namespace Compose {

// Returns the sound of one voice without any effects. It is as long as the whole song.
Stereo PlayVoice(const Song& song, const Voice& voice);

// The generators, which make the sound of a voice. There is one for each kind of voice. `output` must be silent when
// they are called.
void PlaySynth(const Part& part, Stereo& output);
void PlayFm(const Part& part, Stereo& output);
void PlayString(const Part& part, Stereo& output);
void PlaySinger(const Part& part, Stereo& output);
void PlaySoundFont(const Part& part, Stereo& output);

void PlayKick(const Part& part, Stereo& output);
void PlaySnare(const Part& part, Stereo& output);
void PlayClap(const Part& part, Stereo& output);
void PlayHat(const Part& part, Stereo& output);
void PlayTom(const Part& part, Stereo& output);
void PlayImpact(const Part& part, Stereo& output);

void PlayRiser(const Part& part, Stereo& output);
void PlayFall(const Part& part, Stereo& output);
void PlayVinyl(const Part& part, Stereo& output);
void PlayScratch(const Part& part, Stereo& output);

} // namespace Compose
