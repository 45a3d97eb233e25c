#include "engine/puppet/Puppet.h"

#include "core/Strings.h"
#include "engine/graphics/Texture.h"
#include "engine/graphics/testing/DrawingTest.h"
#include "engine/puppet/testing/TestPuppet.h"

namespace Engine {
namespace {

std::shared_ptr<const PuppetData> Parsed(std::string_view text)
{
    return std::make_shared<const PuppetData>(PuppetData::Parse(text));
}

struct PuppetActorTest : testing::Test {
    // `value` names one of the puppet's values, such as "nod". Plays the puppet for `seconds`, and returns the lowest
    // and the highest number that this value had.
    std::pair<float, float> Run(float seconds, std::string_view value = "nod")
    {
        std::pair range{100.0f, -100.0f};
        for (int frame = 0; frame < RoundToInt(seconds * 60); ++frame) {
            actor.Advance(1 / 60.0f);
            range = {std::min(range.first, actor.Value(value)), std::max(range.second, actor.Value(value))};
        }
        return range;
    }

    PuppetActor actor{Parsed(TestPuppetText)};
};

TEST(PuppetDataTest, ADamagedFileIsRefusedWithTheReason)
{
    const struct {
        const char *from, *to, *complaint;
    } cases[] = {
        {"origin 0 0 100", "origin 0 0 0", "Line 2"},
        {"value nod -10 10 0", "value nod -10 nan 0", "not a number"},
        {"body 1 1", "body 1 100000", "cells"},
        {"part body 1 1 -50 -50 100 100 0 0 1 1", "", "that this one belongs to is missing"},
        {"nod 2 0 10", "nod 2 10 10", "in ascending order"},
        {"nod 2 0 10", "nod 3 0 5 10", "needs more shapes"},
        {"0 100 0 100 0 0 0 0", "0 100", "too few"},
        {"blink eyeOpen", "blink ear", "defines ear"},
        {"blink eyeOpen", "wink eyeOpen", "unknown kind"},
        {"hair nod 1 2", "hair nod 1 900", "stiff"},
        {"end\n", "", "the end of the file is missing"},
    };
    for (const auto& [from, to, complaint] : cases) {
        EXPECT_THAT([&] { PuppetData::Parse(ReplaceAll(TestPuppetText, from, to)); },
                    testing::ThrowsMessage<std::runtime_error>(testing::HasSubstr(complaint)))
            << to;
    }
}

TEST_F(PuppetActorTest, OnEndIsCalledOnlyForACompletedMotion)
{
    std::string ended;
    actor.PlayMotion("idle_01", {.onEnd = [&] { ended += "idle "; }});
    Run(5);
    actor.PlayMotion("shake_01", {.onEnd = [&] { ended += "shake "; }});
    Run(0.4f);
    actor.PlayMotion("nod_01", {.speed = 0.5f, .onEnd = [&] { ended += "nod "; }});
    EXPECT_NEAR(Run(1.9f).second, 6, 0.01f);
    EXPECT_EQ(ended, "");
    Run(2);
    EXPECT_EQ(ended, "nod ");
    EXPECT_EQ(actor.Value("nod"), 0);
    EXPECT_THROW(actor.PlayMotion("dance"), std::invalid_argument);
}

TEST_F(PuppetActorTest, OnlyAHigherPriorityReplacesARunningMotion)
{
    actor.PlayMotion("nod_01", {.priority = 2});
    Run(0.5f);
    EXPECT_FALSE(actor.PlayMotion("shake_01", {.priority = 2}));
    EXPECT_TRUE(actor.PlayMotion("shake_01", {.layer = 1, .priority = 1}));
    EXPECT_EQ(actor.MotionName(), "nod_01");

    EXPECT_TRUE(actor.PlayMotion("shake_01"));
    EXPECT_GT(Run(1 / 60.0f).first, 5.5f);
}

TEST_F(PuppetActorTest, TheEyesBlinkUnlessBlinkingIsSwitchedOff)
{
    actor.SetExpression(1);
    actor.SkipExpressionFade();
    const auto [shut, open] = Run(4.5f, "eyeOpen");
    EXPECT_LT(shut, 0.02f);
    EXPECT_EQ(open, 0.5f);

    actor.SetBlinks(false);
    actor.SetExpression(PuppetActor::NoExpression);
    Run(0.5f);
    EXPECT_EQ(Run(10, "eyeOpen").first, 1);
}

TEST_F(PuppetActorTest, ALaughingMouthMovesWhileSpeaking)
{
    actor.SetExpression(1);
    Run(1);
    actor.SetMouthSwing(8);
    const auto [shut, open] = Run(1, "mouthOpen");
    EXPECT_LT(shut, 0.3f);
    EXPECT_GT(open, 0.95f);

    actor.SetMouthSwing(0);
    actor.SetMouthOpening(0);
    Run(1);
    EXPECT_FLOAT_EQ(actor.Value("mouthOpen"), 0.8f);
}

TEST_F(PuppetActorTest, HairSwingsBrieflyAfterAHeadMovement)
{
    actor.LookAt(Vector2{0, 50});
    EXPECT_GT(Run(0.3f, "hair").second, 1);
    for (int hitch = 0; hitch < 40; ++hitch)
        actor.Advance(0.1f);
    EXPECT_NEAR(actor.Value("nod"), -8, 0.01f);
    EXPECT_NEAR(actor.Value("hair"), 0, 0.01f);
}

using PuppetDrawingTest = DrawingTest;

// A red eye of 40 x 40 pixels with a green iris of 20 x 20, and a blue arm. The value `look` moves the iris 20 pixels
// to the side, turns the arm about its left end, and makes it half transparent.
TEST_F(PuppetDrawingTest, AnExpressionCanMoveTurnFadeAndClipAPuppetsParts)
{
    const auto data = Parsed(R"(
        value look 0 1 0
        joint elbow -40 40 look -90
        part eye 2 2 -20 -20 40 40 0.1 0.4 0.1 0.2
        part iris 1 1 -10 -10 20 20 0.45 0.4 0.1 0.2
         clip eye
         move look 2 0 1
          shape
          shape 200 0 200 0 200 0 200 0
        part arm 1 1 -40 36 30 8 0.8 0.4 0.1 0.2
         hold elbow
         fade look 0 1 1 0.5
        expression aside look 1
        end)");
    Bitmap pixels(30, 10, Red);
    pixels.Paste(Bitmap(10, 10, Green), 10, 0);
    pixels.Paste(Bitmap(10, 10, Blue), 20, 0);
    const Ref<Puppet> puppet = Put<Puppet>(WholeScreen);
    puppet->GetRect()->AnchorAt({0.5f, 0.5f});
    puppet->GetRect()->SetPosition({});
    puppet->Initialize(data, std::make_shared<Texture>(std::move(pixels)));
    EXPECT_TRUE(ScreenShows({{{50, 50}, Green}, {{65, 50}, Red}, {{35, 10}, Blue}, {{10, 35}, Color::Black}}));

    puppet->Actor().SetExpression(0);
    StepSeconds(1);
    EXPECT_TRUE(ScreenShows({{{50, 50}, Red},
                             {{65, 50}, Green},
                             {{75, 50}, Color::Black},
                             {{35, 10}, Color::Black},
                             {{10, 35}, Color{0, 0, 0.5f}}}));
}

} // namespace
} // namespace Engine
