#include "tools/compose/charts/SongTimings.h"

namespace Compose {
namespace {

// The part of a song that a medley plays, in beats. If it ends with the last section, it also includes the time in
// which the song rings out.
struct MedleyWindow {
    ChartSectionType Section;
    double From;
    double To;
};

std::vector<MedleyWindow> WindowsOf(const Song& song)
{
    using enum ChartSectionType;
    const std::vector<Chorus> choruses = ChorusesOf(song);
    const Chorus& first = choruses.front();
    return {{Full, 0, song.Beats()},
            {Begin, 0, first.To},
            {Middle, first.RunUp, first.To},
            {End, choruses.back().RunUp, song.Beats()},
            {DJSimulator, first.RunUp, first.To}};
}

float TimeAt(const Song& song, double beat)
{
    return static_cast<float>(song.SecondsAt(beat));
}

MusicMixMaster MixOf(const SongCharts& charts, const MedleyWindow& window)
{
    const Song& song = charts.Music;
    const bool goesOn = window.To < song.Beats();
    return {
        .MusicPrimaryKey = charts.MusicId,
        .Section = window.Section,
        .StartTime = TimeAt(song, window.From),
        .StartTimeBpm = static_cast<float>(song.Tempo),
        .EndTime = goesOn ? TimeAt(song, window.To) : static_cast<float>(song.Seconds()),
        .EndTimeBpm = static_cast<float>(song.Tempo),
        .EnableLongMixStart = window.From > 0,
        .EnableLongMixEnd = goesOn,
    };
}

// Returns a value for ChartCommonData::AudienceData. The tens digit selects the movement of the audience. The last
// digit is 1 when its lights are strong.
int AudienceOf(const Section& section)
{
    return 10 * section.Energy + (section.Energy >= 2);
}

} // namespace

std::vector<Chorus> ChorusesOf(const Song& song)
{
    std::vector<Chorus> choruses;
    double sectionBefore = 0;
    for (const Section& section : song.Sections) {
        if (section.IsChorus()) {
            if (!choruses.empty() && choruses.back().To == section.Beat)
                choruses.back().To = section.EndBeat;
            else
                choruses.push_back({.RunUp = sectionBefore, .From = section.Beat, .To = section.EndBeat});
        }
        sectionBefore = section.Beat;
    }
    if (choruses.empty())
        throw std::runtime_error("a song with charts needs a chorus, which is a section with \"energy3\"");
    return choruses;
}

ChartCommonData CommonDataOf(const SongCharts& charts)
{
    constexpr int feverPreparationBars = 8;

    const Song& song = charts.Music;
    const std::vector<Chorus> choruses = ChorusesOf(song);
    const double feverBeat = choruses.back().From;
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
    for (const Chorus& chorus : choruses)
        common.ClubItemTriggers->insert(common.ClubItemTriggers->end(),
                                        {TimeAt(song, chorus.From), TimeAt(song, chorus.To)});
    for (const double beat : charts.SkillBeats)
        common.SkillTimes.push_back(TimeAt(song, beat));
    return common;
}

std::vector<MusicMixMaster> MixesOf(const SongCharts& charts)
{
    using enum ChartSectionType;
    std::vector<MusicMixMaster> mixes;
    for (const MedleyWindow& window : WindowsOf(charts.Music))
        if (!charts.IsLesson() || window.Section == Full || window.Section == End)
            mixes.push_back(MixOf(charts, window));
    return mixes;
}

MusicMixMaster MixOf(const SongCharts& charts, const HiddenWindow& window)
{
    MusicMixMaster mix = MixOf(charts, MedleyWindow{ChartSectionType::Middle, window.Beat, window.EndBeat});
    if (window.Order == 0)
        mix.EnableLongMixStart = false; // no song is played before this one
    return mix;
}

std::set<double> MedleyEdgesOf(const SongCharts& charts)
{
    std::set<double> edges;
    for (const MedleyWindow& window : WindowsOf(charts.Music))
        edges.insert({window.From, window.To});
    for (const HiddenWindow& window : charts.HiddenWindows)
        edges.insert({window.Beat, window.EndBeat});
    return edges;
}

} // namespace Compose
