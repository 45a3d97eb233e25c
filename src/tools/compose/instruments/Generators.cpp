#include "tools/compose/instruments/Generators.h"

namespace Compose {

Stereo PlayVoice(const Song& song, const Voice& voice)
{
    static const std::map<std::string, void (*)(const Part&, Stereo&)> generators{
        {"synth", PlaySynth},    {"fm", PlayFm},       {"string", PlayString},   {"sing", PlaySinger},
        {"font", PlaySoundFont}, {"kick", PlayKick},   {"snare", PlaySnare},     {"clap", PlayClap},
        {"hat", PlayHat},        {"tom", PlayTom},     {"impact", PlayImpact},   {"riser", PlayRiser},
        {"fall", PlayFall},      {"vinyl", PlayVinyl}, {"scratch", PlayScratch},
    };
    Stereo output(ToFrames(song.Seconds()));
    generators.at(voice.Kind)(Part(song, voice), output);
    return output;
}

} // namespace Compose
