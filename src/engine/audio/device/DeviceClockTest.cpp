#include "engine/audio/device/DeviceClock.h"

#include "engine/audio/AudioFormat.h"

namespace Engine {
namespace {

TEST(DeviceClock, RunsEvenlyEvenIfTheDeviceRequestsSoundInBursts)
{
    constexpr int Block = 256;
    constexpr double DeviceRate = SampleRate * 1.0001;
    for (const int burst : {1, 4, 8}) {
        DeviceClock clock;
        int blocks = 0;
        std::int64_t last = 0;
        for (int frame = 1; frame <= 3600; ++frame) {
            const double now = frame / 60.0;
            for (; blocks * Block / DeviceRate <= now; blocks += burst)
                for (int i = 0; i < burst; ++i)
                    clock.NoteRequest(blocks * Block / DeviceRate, (blocks + i) * Block, Block);
            const std::int64_t heard = clock.HeardAt(now).value_or(0);
            if (frame > 20) {
                ASSERT_NEAR(heard, now * DeviceRate - burst * Block, SamplesPerMs) << burst;
                ASSERT_NEAR(heard - last, 800, SamplesPerMs / 2) << burst;
            }
            last = heard;
        }
    }
}

TEST(DeviceClock, AdaptsToADeviceThatRunsTooSlowlyOrTooFast)
{
    constexpr int Block = 256;
    for (const double rate : {SampleRate * 0.95, SampleRate * 1.05}) {
        DeviceClock clock;
        double now = 0;
        for (int blocks = 0; now < 15; now = ++blocks * Block / rate)
            clock.NoteRequest(now, blocks * Block, Block);
        EXPECT_NEAR(clock.HeardAt(now).value(), now * rate - Block, SamplesPerMs) << rate;
    }
}

TEST(DeviceClock, SoundStillInTheQueueDoesNotCountAsHeard)
{
    DeviceClock clock(960);
    for (int blocks = 0; blocks < 100; ++blocks)
        clock.NoteRequest(1 + blocks * 256.0 / SampleRate, blocks * 256, 256);
    EXPECT_EQ(clock.HeardAt(1 + 99 * 256.0 / SampleRate), 99 * 256 - (960 - 256));
}

TEST(DeviceClock, ReportsATimeOnlyWhileTheDeviceRequestsSoundSteadily)
{
    DeviceClock clock;
    int blocks = 0;
    const auto askFor = [&](double start, double seconds) {
        for (double elapsed = 0; elapsed < seconds; elapsed += 256.0 / SampleRate)
            clock.NoteRequest(start + elapsed, blocks++ * 256, 256);
    };
    EXPECT_EQ(clock.HeardAt(10), std::nullopt);
    askFor(10, 0.1);
    EXPECT_EQ(clock.HeardAt(10.1), std::nullopt);
    askFor(12, 0.5);
    EXPECT_NEAR(clock.HeardAt(12.5).value(), blocks * 256, 512);
    EXPECT_EQ(clock.HeardAt(13), std::nullopt);

    // The jump from 13 to 500 seconds stands for a time in which the machine was asleep. The clock then measures anew,
    // and reports times again.
    askFor(500, 0.5);
    EXPECT_NEAR(clock.HeardAt(500.5).value(), blocks * 256, 512);
}

} // namespace
} // namespace Engine
