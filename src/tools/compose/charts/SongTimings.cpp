#include "tools/compose/charts/SongTimings.h"

namespace Compose {
namespace {

// Sections of energy 3 that follow each other. In beats.
struct Height {
    double RunUp; // where the section before them begins
    double From;
    double To;
};

std::vector<Height> HeightsOf(const Song& song)
{
    std::vector<Height> heights;
    double sectionBefore = 0;
    for (const Section& section : song.Sections) {
        if (section.Energy == 3) {
            if (heights.empty() || heights.back().To != section.Beat)
                heights.push_back({sectionBefore, section.Beat});
            heights.back().To = section.EndBeat;
        }
        sectionBefore = section.Beat;
    }
    if (heights.empty())
        throw std::runtime_error("a song for a live needs a section with energy3");
    return heights;
}

float TimeAt(const Song& song, double beat)
{
    return static_cast<float>(song.SecondsAt(beat));
}

// The tens are how the audience moves, the units whether its lights are strong.
int AudienceOf(const Section& section)
{
    return 10 * section.Energy + (section.Energy >= 2);
}

} // namespace

ChartCommonData CommonDataOf(const Song& song)
{
    constexpr int skillCount = 5;
    constexpr int feverPreparationBars = 8;

    const std::vector<Height> heights = HeightsOf(song);
    const auto late =
        std::ranges::find_if(heights, [&](const Height& height) { return height.From > song.Beats() / 2; });
    const double feverBeat = (late == heights.end() ? heights.back() : *late).From;
    ChartCommonData common{
        .AudienceData = std::vector<std::tuple<float, int>>(),
        .FeverPrepareTime = TimeAt(song, std::max<double>(feverBeat - feverPreparationBars * song.Meter, 0)),
        .FeverTime = TimeAt(song, feverBeat),
        .ClubItemTriggers = std::vector<float>(),
    };

    for (const Section& section : song.Sections) {
        common.AudienceData->emplace_back(TimeAt(song, section.Beat), AudienceOf(section));
        const int beatsToBounce = section.Energy >= 2 ? 1 : song.Meter;
        for (double beat = section.Beat; beat < section.EndBeat; beat += beatsToBounce)
            common.SDRhythmTimes.push_back(TimeAt(song, beat));
    }
    for (const Height& height : heights)
        common.ClubItemTriggers->insert(common.ClubItemTriggers->end(),
                                        {TimeAt(song, height.From), TimeAt(song, height.To)});

    const double barCount = song.Beats() / song.Meter;
    for (int skill = 1; skill <= skillCount; ++skill)
        common.SkillTimes.push_back(TimeAt(song, std::round(barCount * skill / (skillCount + 1)) * song.Meter));
    return common;
}

std::vector<MusicMixMaster> MixesOf(const Song& song, int musicId)
{
    const auto mixOf = [&](ChartSectionType section, double fromBeat, std::optional<double> toBeat) {
        return MusicMixMaster{
            .MusicPrimaryKey = musicId,
            .Section = section,
            .StartTime = TimeAt(song, fromBeat),
            .StartTimeBpm = static_cast<float>(song.Tempo),
            .EndTime = toBeat ? TimeAt(song, *toBeat) : static_cast<float>(song.Seconds()),
            .EndTimeBpm = static_cast<float>(song.Tempo),
            .EnableLongMixStart = fromBeat > 0,
            .EnableLongMixEnd = toBeat.has_value(),
        };
    };

    using enum ChartSectionType;
    const std::vector<Height> heights = HeightsOf(song);
    const Height& first = heights.front();
    return {mixOf(Full, 0, {}), mixOf(Begin, 0, first.To), mixOf(Middle, first.RunUp, first.To),
            mixOf(End, heights.back().RunUp, {}), mixOf(DJSimulator, first.RunUp, first.To)};
}

} // namespace Compose
