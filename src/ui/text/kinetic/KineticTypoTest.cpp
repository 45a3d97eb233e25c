#include "engine/testing/WidgetTest.h"
#include "ui/text/kinetic/KineticTypoPlayer.h"

namespace {

class KineticTypoTest : public WidgetTest {
protected:
    void ShowText(std::string_view text, std::string_view animation, std::string_view playerSettings = "")
    {
        label = Show(fmt::format("<Text><with><{}/><KineticTypoPlayer {}/></with></Text>", animation, playerSettings))
                    ->Find<Label>();
        label->SetText(text);
        places.assign(label->Characters().begin(), label->Characters().end());
    }

    Task<> PlayAsync() { return label->GetNode()->Get<KineticTypoPlayer>()->PlayAsync(); }
    Vector2 OffsetOf(int index) { return (label->Characters()[index].vertices[0] - places[index].vertices[0]).XY(); }
    float AlphaOf(int index) { return label->Characters()[index].colors[0].a; }

    Ref<Label> label;
    std::vector<TextCharacter> places;
};

TEST_F(KineticTypoTest, CharactersAppearOneAfterAnother)
{
    ShowText("一二三四五六七八九十", R"(SimpleShowAnimation _startPosition="0 100")");
    const Task<> play = PlayAsync();
    StepSeconds(0.2f);
    EXPECT_NEAR(OffsetOf(0).y, 60, 0.1f);
    EXPECT_NEAR(AlphaOf(4), 0.2f, 0.01f);
    EXPECT_EQ(AlphaOf(9), 0);

    StepSeconds(0.5f);
    EXPECT_TRUE(play.IsRunning());
    StepSeconds(0.05f);
    EXPECT_FALSE(play.IsRunning());
    EXPECT_EQ(OffsetOf(9), Vector2());
}

TEST_F(KineticTypoTest, OfSeveralLinesOnlyTheFirstAndTheLastSlideIn)
{
    ShowText("甲\n乙\n丙",
             R"(MultipleLineShowAnimation _startPosition="8 16" _multipleLine="yes" _animationType="MirrorY")");
    PlayAsync().Forget();
    EXPECT_LT(Distance(OffsetOf(0), {8, 16}) + Distance(OffsetOf(2), {}) + Distance(OffsetOf(4), {8, -16}), 0.01f);
}

TEST_F(KineticTypoTest, ATextSlidesInAndThenOut)
{
    ShowText("走", R"(ShowAndHideAnimation _startPosition="40 0" _endPosition="0 20")", R"(_durationText="1")");
    const Task<> play = PlayAsync();
    StepSeconds(0.25f);
    EXPECT_LT(Distance(OffsetOf(0), {20, 0}), 0.1f);
    Await(play);
    EXPECT_LT(Distance(OffsetOf(0), {0, 20}), 0.1f);
}

TEST_F(KineticTypoTest, ALoopingAnimationWithEmptyTextDoesNotHang)
{
    ShowText("", "FromRandomAnimation", R"(_isLoop="yes")");
    const Task<> play = PlayAsync();
    const auto animation = label->GetNode()->Get<KineticTypo::KineticTypoAnimationBase>();
    animation->SetTotalDuration(3);
    EXPECT_EQ(animation->IntervalText(), 0.025f);

    ShowText("晚", "FromRandomAnimation", R"(_playOnActivate="yes" _startDelay="1")");
    label->SetActive(false);
    StepSeconds(2);
    EXPECT_FALSE(label->IsEnabled() || label->GetNode()->IsActive());
}

} // namespace
