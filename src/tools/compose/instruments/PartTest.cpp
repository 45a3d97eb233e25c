#include "tools/compose/instruments/Part.h"

#include "tools/compose/score/Arranger.h"
#include "tools/compose/score/Score.h"

using namespace Compose;

namespace {

// Returns how many milliseconds each tone starts after its written time.
std::vector<float> LatenessesOf(const std::string& row)
{
    const Score score = Score::Parse("tempo 120\nvoice keys fm strum=6 drift=4\n[a 8]\n" + row, "test.song", {});
    const Song song = Arrange(score, {"a"});
    const Part part(song, song.Voices.front());
    std::vector<float> latenesses;
    for (std::size_t index = 0; index < part.Tones.size(); ++index)
        latenesses.push_back(
            1000 * (ToSeconds(part.Tones[index].Start) - song.SecondsAt(song.Voices.front().Notes[index].Beat)));
    return latenesses;
}

TEST(Part, AStrummedChordStartsWithItsLowestNote)
{
    const std::vector<float> chord = LatenessesOf("keys | (531)... | . | . | . | . | . | . | . |");
    EXPECT_THAT(chord, testing::Pointwise(testing::FloatNear(0.1f), std::vector<float>{12, 6, 0}));
}

TEST(Part, VoicesThatAChartFollowsPlayExactlyInTime)
{
    const std::vector<float> free = LatenessesOf("keys | 1111 |");
    EXPECT_GT(std::ranges::max(free) - std::ranges::min(free), 1);
    EXPECT_LE(std::ranges::max(free, {}, [](float ms) { return std::abs(ms); }), 4.1f);

    const std::vector<float> followed = LatenessesOf("keys | 1111 |\nplay keys");
    EXPECT_LE(std::ranges::max(followed, {}, [](float ms) { return std::abs(ms); }), 0.1f);
}

} // namespace
