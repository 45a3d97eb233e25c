#include "tools/compose/score/Harmony.h"

#include <numeric>

namespace Compose {
namespace {

constexpr std::array MajorScale{0, 2, 4, 5, 7, 9, 11};

int PitchClass(int pitch)
{
    return (pitch % 12 + 12) % 12;
}

const std::vector<int>& TonesOf(std::string_view kind)
{
    // clang-format off
    static const std::map<std::string_view, std::vector<int>> kinds{
        {"M", {0, 4, 7}},            {"m", {0, 3, 7}},             {"dim", {0, 3, 6}},
        {"aug", {0, 4, 8}},          {"5", {0, 7}},                {"sus", {0, 5, 7}},
        {"sus2", {0, 2, 7}},         {"6", {0, 4, 7, 9}},          {"m6", {0, 3, 7, 9}},
        {"69", {0, 4, 7, 9, 14}},    {"add9", {0, 4, 7, 14}},      {"madd9", {0, 3, 7, 14}},
        {"7", {0, 4, 7, 10}},        {"M7", {0, 4, 7, 11}},        {"m7", {0, 3, 7, 10}},
        {"mM7", {0, 3, 7, 11}},      {"m7b5", {0, 3, 6, 10}},      {"dim7", {0, 3, 6, 9}},
        {"7sus", {0, 5, 7, 10}},     {"7#5", {0, 4, 8, 10}},       {"7b9", {0, 4, 7, 10, 13}},
        {"7#9", {0, 4, 7, 10, 15}},  {"9", {0, 4, 7, 10, 14}},     {"M9", {0, 4, 7, 11, 14}},
        {"m9", {0, 3, 7, 10, 14}},   {"9sus", {0, 5, 7, 10, 14}},  {"m11", {0, 3, 7, 10, 14, 17}},
        {"13", {0, 4, 10, 14, 21}},
    };
    // clang-format on
    const auto found = kinds.find(kind);
    if (found == kinds.end())
        throw std::runtime_error(fmt::format("\"{}\" is not a kind of chord", kind));
    return found->second;
}

float AwkwardnessOf(const std::vector<int>& voicing, float centre, const std::vector<int>& lastVoicing)
{
    const float mean = std::accumulate(voicing.begin(), voicing.end(), 0.0f) / voicing.size();
    float cost = 1.2f * std::abs(mean - centre);
    for (std::size_t index = 0; index < std::min(voicing.size(), lastVoicing.size()); ++index)
        cost += 0.5f * std::abs(voicing[index] - lastVoicing[index]);
    // Two notes a semitone apart sound worst at the bottom and at the top of a chord.
    if (voicing.size() > 1 && voicing[1] - voicing[0] < 2)
        cost += 3;
    if (voicing.size() > 1 && voicing.back() - voicing[voicing.size() - 2] < 2)
        cost += 2;
    return cost;
}

std::vector<int> VoicingOf(const Chord& chord, const Knobs& voice, const std::vector<int>& lastVoicing)
{
    const auto count = static_cast<std::size_t>(voice.Whole("notes", 4));
    const int centre = voice.Whole("mid", 62);

    // If the chord has more notes than the voice can play, some are left out. A chord of five or more notes first loses
    // the note that is a fifth above the root. If there are still too many notes, the root is left out, because the
    // bass plays it anyway.
    std::set<int> classes;
    for (const int tone : chord.Tones)
        classes.insert(PitchClass(chord.Root + tone));
    if (classes.size() > count && chord.Tones.size() > 4)
        classes.erase(PitchClass(chord.Root + 7));
    if (classes.size() > count)
        classes.erase(chord.Root);

    std::vector<std::vector<int>> voicings;
    for (int lowest = centre - 18; lowest < centre + 12; ++lowest) {
        if (!classes.contains(PitchClass(lowest)))
            continue;
        std::vector<int>& voicing = voicings.emplace_back();
        for (int pitch = lowest; voicing.size() < count; ++pitch)
            if (classes.contains(PitchClass(pitch)))
                voicing.push_back(pitch);
    }
    return std::ranges::min(voicings, {},
                            [&](const auto& voicing) { return AwkwardnessOf(voicing, centre, lastVoicing); });
}

int IntervalOf(const Chord& chord, char mark)
{
    const std::vector<int>& tones = chord.Tones;
    switch (mark) {
    case 'r':
        return 0;
    case 't':
        return tones[1];
    case 'f':
        return tones[tones.size() == 2 ? 1 : 2];
    case 's':
        return tones.size() > 3 ? std::min(tones[3], 12) : 12;
    case 'n':
        return 14;
    }
    throw std::runtime_error(fmt::format("\"{}\" is not a note", mark));
}

} // namespace

int TakeStep(std::string_view& text)
{
    int shift = 0;
    for (; text.starts_with('#') || text.starts_with('b'); text.remove_prefix(1))
        shift += text.front() == '#' ? 1 : -1;
    if (text.empty() || text.front() < '1' || text.front() > '7')
        throw std::runtime_error(fmt::format("a step from 1 to 7 is missing before \"{}\"", text));
    const int step = text.front() - '1';
    text.remove_prefix(1);
    return MajorScale[step] + shift;
}

Chord ParseChord(std::string_view text, int key)
{
    static constexpr std::array KindsInKey{"M", "m", "m", "M", "M", "m", "dim"};

    std::string_view rest = text;
    Chord chord{.Root = PitchClass(key + TakeStep(rest))};
    const char step = text[text.size() - rest.size() - 1];
    const std::string_view kind = rest.substr(0, rest.find('/'));
    chord.Tones = TonesOf(kind.empty() ? KindsInKey[step - '1'] : kind);
    chord.Bass = chord.Root;
    if (kind.size() < rest.size()) {
        rest.remove_prefix(kind.size() + 1);
        chord.Bass = PitchClass(key + TakeStep(rest));
    }
    return chord;
}

int MoveInScale(int pitch, int steps, int key)
{
    const auto isInScale = [&] { return std::ranges::count(MajorScale, PitchClass(pitch - key)) > 0; };
    while (!isInScale())
        --pitch;
    for (int left = std::abs(steps); left > 0; left -= isInScale())
        pitch += steps > 0 ? 1 : -1;
    return pitch;
}

std::vector<int> PitchesFrom(const Chord& chord, char mark, const Knobs& voice, std::vector<int>& lastVoicing)
{
    if (mark == 'x' || mark == 'X' || mark == 'o')
        return lastVoicing = VoicingOf(chord, voice, lastVoicing);

    const auto smallMark = static_cast<char>(std::tolower(static_cast<unsigned char>(mark)));
    const int interval = IntervalOf(chord, smallMark) + (mark == smallMark ? 0 : 12);
    const int root = smallMark == 'r' && voice.IsOn("bass") ? chord.Bass : chord.Root;
    const int lowest = voice.Whole("lowest", 48);
    return {lowest + PitchClass(root - lowest) + interval};
}

} // namespace Compose
