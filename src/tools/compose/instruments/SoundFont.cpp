#include "tools/compose/instruments/Generators.h"

#include <fluidsynth.h>

// Plays recorded samples of instruments that do not sound good enough when they are synthesised, such as pianos, drum
// kits, guitars, strings and choirs.
namespace Compose {
namespace {

constexpr const char* FontFile = "/usr/share/sounds/sf3/MuseScore_General_Lite.sf3";
constexpr int DrumBank = 128;
constexpr int DrumChannel = 9;
constexpr int BendRangeSemitones = 12;

struct Message {
    // Messages for the same frame are sent in the order of these kinds.
    enum class Kind { NoteOff, Bend, NoteOn };

    Frame Time;
    Kind What;
    int Key = 0;
    float Value = 0; // the velocity of a NoteOn, from 1 to 127, or the semitones of a Bend
};

void AddBends(const Tone& tone, std::vector<Message>& messages)
{
    messages.push_back({tone.Start - 1, Message::Kind::Bend});
    for (const Tone::Bend& bend : tone.Bends) {
        for (int step = 0; step <= 20; ++step) {
            const float time = bend.Time + 0.003f * step;
            messages.push_back({tone.Start + ToFrames(time), Message::Kind::Bend, 0, tone.PitchAt(time) - tone.Pitch});
        }
    }
}

std::vector<Message> MessagesOf(const Part& part)
{
    const bool isDrum = part.Values.IsOn("drum");
    const int drumKey = part.Values.Whole("keynr", 38);
    const int openKey = part.Values.Whole("openkey", drumKey);

    std::vector<Message> messages;
    for (const Tone& tone : part.Tones) {
        const int key = !isDrum ? static_cast<int>(tone.Pitch) : tone.Mark == 'O' ? openKey : drumKey;
        const float length = std::max(isDrum ? std::min(tone.CutOff, 2.0f) : tone.Length, 0.03f);
        messages.push_back({tone.Start, Message::Kind::NoteOn, key, std::max(125 * tone.Velocity, 1.0f)});
        messages.push_back({tone.Start + ToFrames(length) - 2, Message::Kind::NoteOff, key});
        if (!isDrum)
            AddBends(tone, messages);
    }
    std::ranges::stable_sort(messages, {},
                             [](const Message& message) { return std::pair(message.Time, message.What); });
    return messages;
}

// Creates one synthesizer at a time, even when several threads call this function. While the first synthesizer is
// created, the library also fills tables that all synthesizers share. A second thread would not wait for these tables,
// and its synthesizer would play without modulators.
fluid_synth_t* NewSynth(fluid_settings_t* settings)
{
    static std::mutex one;
    const std::lock_guard lock(one);
    return new_fluid_synth(settings);
}

class Sampler {
public:
    Sampler(int bank, int program) : _channel(bank == DrumBank ? DrumChannel : 0)
    {
        fluid_settings_setnum(_settings.get(), "synth.sample-rate", SampleRate);
        fluid_settings_setnum(_settings.get(), "synth.gain", 0.5);
        fluid_settings_setint(_settings.get(), "synth.reverb.active", 0);
        fluid_settings_setint(_settings.get(), "synth.chorus.active", 0);
        fluid_settings_setint(_settings.get(), "synth.dynamic-sample-loading", 1);
        fluid_settings_setint(_settings.get(), "synth.lock-memory", 0);
        _synth.reset(NewSynth(_settings.get()));

        const int font = fluid_synth_sfload(_synth.get(), FontFile, 0);
        if (font == FLUID_FAILED || fluid_synth_program_select(_synth.get(), _channel, font, bank, program) != FLUID_OK)
            throw std::runtime_error(
                fmt::format("program {} of bank {} cannot be read from {}", program, bank, FontFile));
        fluid_synth_pitch_wheel_sens(_synth.get(), _channel, BendRangeSemitones);
    }

    void Send(const Message& message)
    {
        constexpr int unbent = 8192;
        if (message.What == Message::Kind::NoteOn) {
            fluid_synth_noteon(_synth.get(), _channel, message.Key, static_cast<int>(message.Value));
        } else if (message.What == Message::Kind::NoteOff) {
            fluid_synth_noteoff(_synth.get(), _channel, message.Key);
        } else {
            const int wheel = std::lround(unbent * (1 + message.Value / BendRangeSemitones));
            fluid_synth_pitch_bend(_synth.get(), _channel, std::clamp(wheel, 0, 2 * unbent - 1));
        }
    }

    void PlayUntil(Frame time, Stereo& output)
    {
        const auto count = static_cast<int>(std::min(time, output.Frames()) - _time);
        if (count <= 0)
            return;
        fluid_synth_write_float(_synth.get(), count, &output.Sides[0][_time], 0, 1, &output.Sides[1][_time], 0, 1);
        _time += count;
    }

private:
    std::unique_ptr<fluid_settings_t, decltype(&delete_fluid_settings)> _settings{new_fluid_settings(),
                                                                                  delete_fluid_settings};
    std::unique_ptr<fluid_synth_t, decltype(&delete_fluid_synth)> _synth{nullptr, delete_fluid_synth};
    int _channel;
    Frame _time = 0;
};

} // namespace

void PlaySoundFont(const Part& part, Stereo& output)
{
    Sampler sampler(part.Values.Whole("bank", 0), part.Values.Whole("prog", 0));
    for (const Message& message : MessagesOf(part)) {
        sampler.PlayUntil(message.Time, output);
        sampler.Send(message);
    }
    sampler.PlayUntil(output.Frames(), output);
}

} // namespace Compose
