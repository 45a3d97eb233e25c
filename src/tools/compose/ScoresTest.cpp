#include "core/Installation.h"
#include "tools/compose/banks/Cuts.h"
#include "tools/compose/dsp/Filter.h"
#include "tools/compose/instruments/Generators.h"
#include "tools/compose/mix/Loudness.h"
#include "tools/compose/mix/Strip.h"
#include "tools/compose/score/Arranger.h"

using namespace Compose;

namespace {

// Most scores are only rendered for ./play, and not for the tests. Without this test, a mistake in one of them would be
// noticed late.
TEST(Scores, EveryCueCanBeArrangedAndHasNotes)
{
    int count = 0;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(ContentFolder() / "sound")) {
        if (!entry.is_regular_file() || entry.path().extension() != ".song")
            continue;
        ++count;
        const Score score = Score::Load(entry.path());
        EXPECT_FALSE(score.Cues.empty()) << score.Setup.FileName;
        for (const ScoreCue& cue : score.Cues)
            EXPECT_TRUE(std::ranges::any_of(Arrange(score, cue.Form).Voices,
                                            [](const Voice& voice) { return !voice.Notes.empty(); }))
                << score.Setup.FileName << " " << cue.Name;
    }
    EXPECT_GT(count, 0);
}

// After the last note, the player can only wait for the end of the sound.
TEST(Scores, EverySongEndsSoonAfterItsLastNote)
{
    for (const auto& entry : std::filesystem::directory_iterator(ContentFolder() / "sound/downloads/music")) {
        if (entry.path().extension() != ".song")
            continue;
        const Score score = Score::Load(entry.path());
        const Song song = Arrange(score, score.Cues.front().Form);
        EXPECT_LE(song.Seconds() - song.SecondsAt(song.Beats()), 2.6) << score.Setup.FileName;
    }
}

// Returns how many decibels the loudest moment of a sound loses on the speaker of a phone, which hardly plays anything
// below 350 Hz.
float DecibelsLostOnAPhone(Stereo sound)
{
    const float loudness = LoudestMomentOf(sound);
    for (Channel& side : sound.Sides) {
        std::array stages{Filter(350, 0.54f), Filter(350, 1.31f)};
        for (float& sample : side)
            sample = stages[1].HighPass(stages[0].HighPass(sample));
    }
    return loudness - LoudestMomentOf(sound);
}

// The speaker of a phone hardly plays low tones. A character's voice that has only low notes could not be heard there.
TEST(Scores, CharacterVoicesAreAudibleOnAPhoneSpeaker)
{
    const auto downloads = ContentFolder() / "sound/downloads";
    std::vector<std::filesystem::path> files{downloads / "adv/se/AdvSE.song"};
    for (const auto& entry : std::filesystem::directory_iterator(downloads / "voice/ondemand/live"))
        if (entry.path().extension() == ".song")
            files.push_back(entry.path());
    for (const auto& file : files) {
        const Score score = Score::Load(file);
        for (const ScoreCue& cue : score.Cues)
            if (cue.Name == "LiveStart" || cue.Name == "answer" || cue.Name == "lownote")
                EXPECT_LT(DecibelsLostOnAPhone(RenderCue(score, cue).Sound), 12)
                    << score.Setup.FileName << " " << cue.Name;
    }
}

// Where only drums play, the notes of a chart follow the drums. The player must then be able to hear them.
TEST(Scores, TomsCanBeHeardOnPhonesIfTheNotesOfAChartFollowThem)
{
    for (const auto& entry : std::filesystem::directory_iterator(ContentFolder() / "sound/downloads/music")) {
        if (entry.path().extension() != ".song")
            continue;
        const Score score = Score::Load(entry.path());
        const Song song = Arrange(score, score.Cues.front().Form);
        for (const Voice& voice : song.Voices) {
            const auto isFollowed = [&](const Section& section) {
                return std::ranges::count(section.PlayedVoices, voice.Name) > 0;
            };
            if (voice.Kind != "tom" || std::ranges::none_of(song.Sections, isFollowed))
                continue;
            Stereo sound = PlayVoice(song, voice);
            ApplyStrip(song, voice, sound);
            EXPECT_LT(DecibelsLostOnAPhone(std::move(sound)), 12) << score.Setup.FileName << " " << voice.Name;
        }
    }
}

} // namespace
