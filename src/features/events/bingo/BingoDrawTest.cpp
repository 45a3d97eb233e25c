#include "features/events/bingo/BingoDraw.h"

#include <gtest/gtest.h>
#include <numeric>

namespace {

using enum CharacterVoiceType;

// Returns a card on which these cells are open. Each other cell has its index + 1 as its number.
Bytes CardWithOpen(const std::vector<int>& cells)
{
    Bytes numbers(24);
    std::iota(numbers.begin(), numbers.end(), 1);
    for (const int cell : cells)
        numbers[cell] = 0;
    return numbers;
}

TEST(BingoDrawTest, OnlyLinesCompletedByTheNewBallsAreCelebrated)
{
    const struct {
        std::vector<int> Open;
        Bytes Balls;
        std::vector<int> NewLines;
        std::set<int> ReachCells;
        bool CelebratesReach;
        CharacterVoiceType Reaction;
        int ReactionNumber;
    } cases[] = {
        {{0, 6, 10, 11}, {13, 14, 18, 24, 60}, {2, 10}, {}, false, Bingo, 2},
        {{0, 6, 10, 11}, {13, 18}, {}, {13, 23}, true, Reach, 2},
        {{0, 6, 10, 11, 12, 17}, {14}, {2}, {23}, true, Bingo, 1},
        {{0, 6, 10, 11, 12, 17}, {60}, {}, {13, 23}, false, NoReach, 0},
        {{10, 11, 12, 13}, {1}, {}, {}, false, NoReach, 0},
        {{0, 6, 17, 10, 11, 12, 2, 7, 16, 4, 8, 15}, {60}, {}, {13, 19, 21, 23}, false, Reach, 4},
    };
    for (const auto& expected : cases) {
        SCOPED_TRACE(&expected - cases);
        const BingoDraw draw(CardWithOpen(expected.Open), expected.Balls);
        EXPECT_EQ(draw.NewLines, expected.NewLines);
        EXPECT_EQ(draw.ReachCells, expected.ReachCells);
        EXPECT_EQ(draw.CelebratesReach, expected.CelebratesReach);
        EXPECT_EQ(draw.Reaction, expected.Reaction);
        EXPECT_EQ(draw.ReactionNumber, expected.ReactionNumber);
    }
}

} // namespace
