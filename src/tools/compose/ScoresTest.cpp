#include "core/Installation.h"
#include "tools/compose/score/Arranger.h"

using namespace Compose;

namespace {

// Most are rendered only for ./play, which would be too late to learn of a mistake.
TEST(Scores, EveryCueCanBeArrangedAndHasNotes)
{
    int count = 0;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(ContentFolder() / "sound")) {
        if (!entry.is_regular_file() || entry.path().extension() != ".song")
            continue;
        ++count;
        const Score score = Score::Load(entry.path());
        EXPECT_FALSE(score.Cues.empty()) << score.FileName;
        for (const ScoreCue& cue : score.Cues)
            EXPECT_TRUE(std::ranges::any_of(Arrange(score, cue.Form).Voices,
                                            [](const Voice& voice) { return !voice.Notes.empty(); }))
                << score.FileName << " " << cue.Name;
    }
    EXPECT_GT(count, 0);
}

// Whoever has played waits for the end of the sound.
TEST(Scores, NoSongOfALiveRingsOnForLong)
{
    for (const auto& entry : std::filesystem::directory_iterator(ContentFolder() / "sound/downloads/music")) {
        if (entry.path().extension() != ".song")
            continue;
        const Score score = Score::Load(entry.path());
        const Song song = Arrange(score, score.Cues.front().Form);
        EXPECT_LE(song.Seconds() - song.SecondsAt(song.Beats()), 2.6) << score.FileName;
    }
}

} // namespace
