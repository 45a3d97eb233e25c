#include "tools/compose/mix/Mixdown.h"

#include "tools/compose/instruments/Generators.h"
#include "tools/compose/mix/Dynamics.h"
#include "tools/compose/mix/Rooms.h"
#include "tools/compose/mix/Strip.h"

#include <future>

namespace Compose {
namespace {

// How many voices are rendered at the same time. Each voice needs memory for the whole song, and the build renders
// several songs at once.
constexpr std::size_t VoicesAtATime = 3;

struct Buses {
    explicit Buses(Frame frames) : Dry(frames), Drums(frames), Room(frames), Hall(frames), Echo(frames) {}

    Stereo Dry, Drums, Room, Hall, Echo;
};

Stereo RenderVoice(const Song& song, const Voice& voice)
{
    return At(fmt::format("{}: voice {}", song.FileName, voice.Name), [&] {
        Stereo sound = PlayVoice(song, voice);
        ApplyStrip(song, voice, sound);
        return sound;
    });
}

Buses RenderVoices(const Song& song)
{
    Buses buses(ToFrames(song.Seconds()));
    std::deque<std::pair<const Voice*, std::future<Stereo>>> running;
    // Adds the voices in the order of the score, even if a later one is finished first. Another order would change the
    // rounding of the sum, and the result must always be the same.
    const auto takeOldest = [&] {
        const Voice& voice = *running.front().first;
        const Stereo sound = running.front().second.get();
        running.pop_front();
        (voice.Values.Text("bus", "") == "drums" ? buses.Drums : buses.Dry).Add(sound);
        Send(song, voice, "room", sound, buses.Room);
        Send(song, voice, "hall", sound, buses.Hall);
        Send(song, voice, "echo", sound, buses.Echo);
    };

    for (const Voice& voice : song.Voices) {
        if (running.size() == VoicesAtATime)
            takeOldest();
        if (!voice.Notes.empty())
            running.emplace_back(&voice,
                                 std::async(std::launch::async, RenderVoice, std::cref(song), std::cref(voice)));
    }
    while (!running.empty())
        takeOldest();
    return buses;
}

} // namespace

Stereo MixDown(const Song& song)
{
    const Knobs& mix = song.Mix;
    Buses buses = RenderVoices(song);

    const float drumPeak = buses.Drums.Peak();
    if (const float drive = mix.Number("drive", 0.15f); drive > 0)
        Saturate(buses.Drums, drive / 2);
    Compress(buses.Drums, {ToDecibels(drumPeak) - 9, 2.5f, 12, 90});

    Stereo wet = Echo(buses.Echo, mix.Number("echobeats", 0.75f) * song.BeatSeconds(), mix.Number("feedback", 0.42f));
    buses.Hall.Add(wet, 0.3f);
    wet.Add(Reverberate(buses.Hall, {mix.Number("halltime", 2.4f), 1, 5200, 0.022f}));
    wet.Add(Reverberate(buses.Room, {mix.Number("roomtime", 0.7f), 0.55f, 7500, 0.004f}));
    Duck(song, 0.4f, 0.5f, wet);

    buses.Dry.Add(buses.Drums);
    buses.Dry.Add(wet);
    return std::move(buses.Dry);
}

} // namespace Compose
