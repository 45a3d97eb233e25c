#include "engine/input/WheelTracker.h"

namespace Engine {
namespace {

// The total of what the tracker has returned: by how many notches the wheel was turned, and in how many pushes, that
// is, separate movements (see WheelTurn).
struct Sum {
    Vector2 notches;
    int pushes = 0;
};

Sum Follow(float seconds, const std::function<Vector2(float)>& arriving, float framesPerSecond = 60)
{
    const float frameSeconds = 1 / framesPerSecond;
    WheelTracker wheel;
    wheel.TakeFrame(1);
    Sum sum;
    for (float time = 0; time < seconds; time += frameSeconds) {
        wheel.Turn(arriving(time));
        const WheelTurn turn = wheel.TakeFrame(frameSeconds);
        sum.notches += turn.notches;
        sum.pushes += turn.begins;
    }
    return sum;
}

// Returns a source of notches for Follow(), with one whole notch at each of these times, in seconds.
std::function<Vector2(float)> Notches(std::vector<float> moments)
{
    return [moments, next = std::size_t(0)](float time) mutable {
        Vector2 notches;
        for (; next < moments.size() && moments[next] <= time; ++next)
            notches.y -= 1;
        return notches;
    };
}

// Returns how many notches arrive in one frame of a swipe on a trackpad, at `time` seconds after its start. Two fingers
// move at full speed for a quarter of a second. After they have lifted, fewer and fewer notches arrive.
Vector2 Swipe(float time)
{
    return Vector2{0.4f, -3} * std::exp(std::min(0.0f, 0.25f - time) / 0.3f);
}

TEST(WheelTracker, EachNotchOfTheWheelIsCounted)
{
    const Sum slow = Follow(2, Notches({0, 0.2f, 0.4f, 0.8f, 1.2f}));
    EXPECT_EQ(slow.notches, (Vector2{0, -5}));
    EXPECT_EQ(slow.pushes, 5);
    const Sum quick = Follow(1, Notches({0, 0.03f, 0.06f, 0.09f, 0.12f, 0.16f, 0.2f}));
    EXPECT_EQ(quick.notches, (Vector2{0, -7}));
    EXPECT_EQ(quick.pushes, 1);
}

TEST(WheelTracker, SlowWheelNotchesCountOneByOneAtAnyFrameRate)
{
    for (const float framesPerSecond : {8.0f, 15.0f, 30.0f, 60.0f})
        EXPECT_EQ(Follow(2, Notches({0, 0.15f, 0.3f, 0.45f, 0.65f, 0.85f}), framesPerSecond).pushes, 6)
            << framesPerSecond;
}

TEST(WheelTracker, ATrackpadSwipeIsOnePushDespiteItsManyNotches)
{
    const Sum once = Follow(1.5f, Swipe);
    EXPECT_EQ(once.notches.x, 0);
    EXPECT_LT(once.notches.y, -15);
    EXPECT_GT(once.notches.y, -40);
    EXPECT_EQ(once.pushes, 1);
    EXPECT_EQ(Follow(2, [](float time) { return Swipe(std::fmod(time, 1.0f)); }).pushes, 2)
        << "a second swipe must count as a new push, even while the first one still runs on";
}

} // namespace
} // namespace Engine
