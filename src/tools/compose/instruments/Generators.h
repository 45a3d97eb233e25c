#pragma once

#include "tools/compose/instruments/Part.h"

namespace Compose {

// The voice alone and dry, as long as the whole song.
Stereo PlayVoice(const Song& song, const Voice& voice);

// One generator for each kind of voice. `output` is silent when they get it.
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
