#include "engine/graphics/particles/Particles.h"

#include "engine/graphics/testing/DrawingTest.h"

namespace Engine {
namespace {

class ParticlesTest : public DrawingTest {
protected:
    // Adds particles at (20, 20) with these settings, and starts them.
    Ref<Particles> Start(std::initializer_list<std::pair<const char*, const char*>> settings, Ref<Node> parent = {})
    {
        const auto particles = Put<Particles>({20, 20, 0, 0}, parent);
        particles->SetActive(false);
        Set(particles, settings);
        particles->SetActive(true);
        return particles;
    }
};

TEST_F(ParticlesTest, ABurstPausesWithTheGameClock)
{
    const auto particles = Start({{"burst", "3"}, {"duration", "0"}, {"direction", "90"}, {"speed", "100"}});
    particles->SetStartColor(Red);
    StepSeconds(0.5f);
    Clock::SetScale(0);
    StepSeconds(2);
    EXPECT_EQ(particles->Count(), 3);
    EXPECT_TRUE(ScreenShows({{{20, 70}, Red}, {{20, 20}, Color::Black}}));

    Clock::SetScale(1);
    StepSeconds(0.6f);
    EXPECT_FALSE(particles->IsAlive());
    EXPECT_TRUE(particles->GetMesh().IsEmpty());
}

TEST_F(ParticlesTest, AreEmittedByRateBurstAndDelay)
{
    const std::pair<Ref<Particles>, int> cases[] = {
        {Start({{"lifetime", "9"}, {"rate", "10"}}), 10},
        {Start({{"lifetime", "9"}, {"rate", "10"}, {"loop", "yes"}}), 25},
        {Start({{"lifetime", "9"}, {"rate", "10"}, {"loop", "yes"}, {"delay", "2"}}), 5},
        {Start({{"lifetime", "9"}, {"rate", "10"}, {"loop", "yes"}, {"delay", "-2"}}), 45},
        {Start({{"lifetime", "9"}, {"burst", "4"}, {"loop", "yes"}}), 12},
        {Start({{"lifetime", "9"}, {"burst", "40"}, {"limit", "7"}}), 7},
        {Start({{"lifetime", "9"}, {"burst", "4"}, {"autoPlay", "no"}}), 0},
        {Start({{"lifetime", "9"}, {"rate", "10"}, {"emitting", "no"}}), 0},
    };
    StepSeconds(2.55f);
    for (int index = 0; const auto& [particles, expected] : cases)
        EXPECT_EQ(particles->Count(), expected) << "case " << index++;
}

TEST_F(ParticlesTest, RestartWhenTheirNodeIsReactivated)
{
    const auto particles = Start({{"burst", "3"}});
    Step(5);
    particles->SetActive(false);
    EXPECT_FALSE(particles->IsAlive());
    particles->SetActive(true);
    Step();
    EXPECT_EQ(particles->Count(), 3);
}

TEST_F(ParticlesTest, StoppingLetsExistingParticlesFinish)
{
    const auto parent = Start({{"rate", "20"}, {"loop", "yes"}});
    const auto child = Start({{"rate", "20"}, {"loop", "yes"}}, parent->GetNode());
    StepSeconds(0.5f);
    parent->Stop(Reach::Node);
    EXPECT_TRUE(parent->IsAlive());
    StepSeconds(1.1f);
    EXPECT_FALSE(parent->IsAlive());
    EXPECT_TRUE(child->IsAlive());

    parent->Stop();
    StepSeconds(1.1f);
    EXPECT_FALSE(child->IsAlive());
}

TEST_F(ParticlesTest, ATrailDoesNotMoveWithItsNode)
{
    const auto particles = Start({{"followsNode", "no"}});
    particles->Emit(1);
    particles->GetRect()->SetPosition({70, 20});
    Step();

    EXPECT_TRUE(ScreenShows({{{20, 20}, Color::White}, {{70, 20}, Color::Black}}));
}

} // namespace
} // namespace Engine
