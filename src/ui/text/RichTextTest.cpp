#include "assets/sound/SoundPlayer.h"
#include "debug/gallery/testing/ReportingPageTest.h"
#include "engine/app/Application.h"
#include "engine/audio/testing/TestSounds.h"
#include "framework/appbase/InputGuards.h"
#include "master/testing/FillTable.h"
#include "ui/popup/TextWithAttentionElement.h"
#include "ui/text/RichTextExtensions.h"
#include "ui/text/RichTextSimpleShow.h"

namespace {

using testing::AnyOf;
using testing::ElementsAre;
using testing::IsEmpty;

class RichTextTest : public ReportingPageTest {
protected:
    RichTextTest()
    {
        UsePackedTables();
        Open("Texts");
    }
};

TEST_F(RichTextTest, NumbersAreShownWithoutDecimals)
{
    const Ref<Label> label = The<Label>("coins");
    EXPECT_EQ(label->Text(), "<sprite=0>1,234,567");
    RichTextExtensions::SetInt(label, std::numeric_limits<int>::min());
    EXPECT_EQ(label->Text(), "-2147483648");
    RichTextExtensions::SetInt(label, -2.7f);
    EXPECT_EQ(label->Text(), "-2");
}

TEST_F(RichTextTest, ACountingLabelEndsOnItsFinalNumber)
{
    const Ref<Label> points = The<Label>("points");
    const Task<> counting = RichTextExtensions::PlayRaiseDurationTimeAsync(points, 100, 0, 1, 3, "{", "pt");
    EXPECT_EQ(points->Text(), "{000pt");
    EXPECT_THAT(sounds.Take(), ElementsAre(OutgameSE::ValueChange));
    Step(30);
    EXPECT_THAT(points->Text(), AnyOf("{049pt", "{050pt"));
    EXPECT_NEAR(points->GetRect()->Scale().x, 1.2f, 0.001f);
    Await(counting);
    EXPECT_EQ(points->Text(), "{100pt");
    EXPECT_FLOAT_EQ(points->GetRect()->Scale().x, 1);

    EXPECT_TRUE(RichTextExtensions::PlayRaiseDurationTimeAsync(points, 123'456'789, 5, 0).IsDone());
    EXPECT_EQ(points->Text(), "123456789");
    EXPECT_THAT(sounds.Take(), IsEmpty());
}

TEST_F(RichTextTest, TheCountingSoundStopsWithTheCount)
{
    Press("count");
    StepSeconds(1.2f);
    EXPECT_THAT(sounds.Take(), IsEmpty());

    Press("count");
    Destroy(Named("points"));
    StepSeconds(0.2f);
    EXPECT_THAT(sounds.Take(), IsEmpty());
}

// If each number that counts up had its own sound, the ticks would coincide, and several numbers would be louder than
// one.
TEST_F(RichTextTest, SeveralCountingNumbersShareOneSound)
{
    const auto ticking = ElementsAre(std::to_underlying(OutgameSE::ValueChange));
    const Task<> shorter = RichTextExtensions::PlayRaiseDurationTimeAsync(The<Label>("points"), 100, 0, 0.5f);
    const Task<> longer = RichTextExtensions::PlayRaiseDurationTimeAsync(The<Label>("coins"), 100, 0, 1);
    EXPECT_THAT(TestSounds::PlayingCueIds(), ticking);
    Await(shorter);
    EXPECT_THAT(TestSounds::PlayingCueIds(), ticking);
    Await(longer);
    EXPECT_THAT(TestSounds::PlayingCueIds(), IsEmpty());
}

// While the window does not have the focus, the game's clock is stopped, and the number does not change.
TEST_F(RichTextTest, CountingIsSilentWhileTheWindowHasNoFocus)
{
    TestSounds::InstallSheet("OutgameSE", {{.Id = std::to_underlying(OutgameSE::ValueChange), .LengthMs = 100}});
    SoundPlayer::SE().ReloadAcb();
    Press("count");
    for (const bool hasFocus : {true, false, true}) {
        Application::ReportFocus(hasFocus);
        StepSeconds(0.2f);
        EXPECT_EQ(TestSounds::OutputLevel() > 0, hasFocus);
    }
}

TEST_F(RichTextTest, AStoppedTextRevealRestartsFromTheBeginning)
{
    const Ref<Label> line = The<Label>("line");
    const Ref<RichTextSimpleShow> show = The<RichTextSimpleShow>("line");
    StepSeconds(0.5f);
    show->SetEnabled(false);
    const int shown = line->VisibleCharacters();
    EXPECT_NEAR(shown, line->Length() / 2, 1);
    StepSeconds(1);
    EXPECT_EQ(line->VisibleCharacters(), shown);

    show->SetEnabled(true);
    EXPECT_EQ(line->VisibleCharacters(), 0);
    StepSeconds(1.2f);
    EXPECT_EQ(line->VisibleCharacters(), 16); // the tags are not counted
}

TEST_F(RichTextTest, ALoopingRevealStopsWhenItIsDisabled)
{
    const Ref<Label> looping = The<Label>("looping");
    for (const int count : {5, 0, 5})
        StepUntil([&] { return looping->VisibleCharacters() == count; }, 3);
    Step(5);
    The<RichTextSimpleShow>("looping")->SetEnabled(false);
    StepSeconds(2.3f);
    EXPECT_EQ(looping->VisibleCharacters(), 5);
}

TEST_F(RichTextTest, AnEmptyTextIsNotAnimated)
{
    const Ref<Label> label = Make<Label>();
    EXPECT_TRUE(RichTextExtensions::PlaySimpleShowWithTotalTimeAsync(label, 1).IsDone());
    EXPECT_EQ(label->VisibleCharacters(), Label::AllCharacters);
}

TEST_F(RichTextTest, WithoutATextTypeALocalizedLabelKeepsItsOwnText)
{
    EXPECT_EQ(The<Label>("localized")->Text(), "使用條款");
    EXPECT_EQ(Show("<Node><LocalizedRichText>自己的</LocalizedRichText></Node>")->Find<Label>()->Text(), "自己的");
}

TEST_F(RichTextTest, AnEmptyAttentionLineIsHidden)
{
    StartInputGuards();
    Press("elements");
    StepUntil([] { return Shows("※水還沒退完") && Shows("第 99 階"); });
    EXPECT_LT(CenterOf(Labelled("第 12 階")).x, CenterOf(Labelled("第 99 階")).x);

    const Ref<Node> attention = Labelled("※水還沒退完，請帶雨鞋。");
    attention->FindAbove<TextWithAttentionElement>()->Render("走吧", "");
    EXPECT_FALSE(attention->IsActive());
}

} // namespace
