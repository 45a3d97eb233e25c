#include "features/multi/picks/RouletteWalk.h"

namespace {

struct WalkCase {
    std::vector<bool> TakesPart;
    int Decided;
    int Steps;
    float Seconds;
};

class RouletteWalkTest : public testing::TestWithParam<WalkCase> {};

TEST_P(RouletteWalkTest, TheRouletteStopsOnTheDecidedSong)
{
    const auto& [takesPart, decided, expectedSteps, expectedSeconds] = GetParam();
    RouletteWalk walk(takesPart, decided);
    int steps = 0;
    float seconds = 0;
    for (; const auto step = walk.Next(); ++steps)
        seconds += step->Wait;
    EXPECT_EQ(steps, expectedSteps);
    EXPECT_NEAR(seconds, expectedSeconds, 0.001f);
}

INSTANTIATE_TEST_SUITE_P(, RouletteWalkTest,
                         testing::Values(WalkCase{{true, true, true, true}, 3, 19, 2.437f},
                                         WalkCase{{true, true, true, true}, 1, 22, 4.447f},
                                         WalkCase{{true, true, true, false}, 2, 18, 1.951f},
                                         WalkCase{{true, false, false, true}, 0, 17, 1.541f},
                                         WalkCase{{false, true, false, false}, 1, 13, 0.507f},
                                         WalkCase{{true, true, false, true}, 2, 21, 3.675f},
                                         WalkCase{{false, false, false, false}, 0, 0, 0}));

} // namespace
