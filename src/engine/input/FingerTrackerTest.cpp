#include "engine/input/FingerTracker.h"

using enum TouchPhase;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Pair;

namespace {

std::vector<std::pair<int, TouchPhase>> NextPhases(FingerTracker& tracker)
{
    std::vector<std::pair<int, TouchPhase>> phases;
    for (const Touch& touch : tracker.TakeFrame(0.016f))
        phases.emplace_back(touch.id, touch.phase);
    return phases;
}

} // namespace

TEST(FingerTracker, SeveralTapsInOneFrameAreReportedOneByOne)
{
    FingerTracker tracker;
    for (int tap = 0; tap < 2; ++tap) {
        tracker.Down(7, {5, 5});
        tracker.Up(7, {5, 5});
    }
    for (TouchPhase phase : {Began, Ended, Began, Ended})
        EXPECT_THAT(NextPhases(tracker), ElementsAre(Pair(0, phase)));
    EXPECT_THAT(NextPhases(tracker), IsEmpty());
}

TEST(FingerTracker, MovementsWithinOneFrameAreAddedUp)
{
    FingerTracker tracker;
    tracker.Down(1, {0, 0});
    tracker.TakeFrame(0.016f);
    tracker.Move(1, {3, 0});
    tracker.Move(1, {10, 4});

    const Touch moved = tracker.TakeFrame(0.02f).at(0);
    EXPECT_EQ(moved.phase, Moved);
    EXPECT_EQ(moved.movement, (Vector2{10, 4}));
    EXPECT_EQ(moved.seconds, 0.02f);
    EXPECT_THAT(NextPhases(tracker), ElementsAre(Pair(0, Stationary)));
}

TEST(FingerTracker, FingersGetSmallIdsThatAreReused)
{
    FingerTracker tracker;
    tracker.Down(500, {});
    tracker.Down(900, {});
    EXPECT_THAT(NextPhases(tracker), ElementsAre(Pair(0, Began), Pair(1, Began)));
    tracker.Up(500, {});
    EXPECT_THAT(NextPhases(tracker), ElementsAre(Pair(0, Ended), Pair(1, Stationary)));
    tracker.Down(901, {});
    EXPECT_THAT(NextPhases(tracker), ElementsAre(Pair(0, Began), Pair(1, Stationary)));
    tracker.CancelAll();
    EXPECT_THAT(NextPhases(tracker), ElementsAre(Pair(0, Cancelled), Pair(1, Cancelled)));
}
