#include "engine/canvas/Rect.h"
#include "live/input/SliderView.h"
#include "master/system/HelpMaster.h"
#include "ui/items/testing/ItemsTest.h"
#include "ui/lists/ImageListView.h"
#include "ui/views/DiffObjectContainer.h"

namespace {

using testing::ElementsAre;

class ViewsPageTest : public ItemsTest {
protected:
    ViewsPageTest()
    {
        PublishPictures({"ondemand/stamp/stamp_00001.png", "ondemand/even.png", "ondemand/odd.png"});
        Show(R"(<ViewsPage layout="Gallery/Views"/>)");
        Step(2);
    }
};

TEST_F(ViewsPageTest, ARowLoadsItsTextWhenFirstOpened)
{
    const Ref<Node> row = Named("article0");
    const auto toggle = [](Ref<Node> target) {
        Tap(target->AtPath("head"));
        Settle();
    };
    const Ref<Label> content = row->AtPath("mask/body/content")->Get<Label>();
    const float closed = row->GetRect()->Height();
    const float nextRow = CenterOf(Named("article1")).y;
    EXPECT_EQ(content->Text(), "");

    toggle(row);
    const float body = row->AtPath("mask/body")->GetRect()->Height();
    EXPECT_EQ(content->Text(), HelpMaster::GetList().at(0)->GetContent());
    EXPECT_EQ(row->AtPath("mask/body/picture")->GetRect()->Size(), Vector2(1, 50));
    EXPECT_GT(body, content->GetRect()->Height() + 50);
    EXPECT_NEAR(row->GetRect()->Height(), closed + body, 0.01f);
    EXPECT_NEAR(CenterOf(Named("article1")).y, nextRow - body, 0.01f);

    toggle(row);
    EXPECT_NEAR(row->GetRect()->Height(), closed, 0.01f);
    content->SetText("kept");
    toggle(row);
    EXPECT_EQ(content->Text(), "kept");
    EXPECT_THAT(_sounds.Take(), ElementsAre(OutgameSE::OK, OutgameSE::Cancel, OutgameSE::OK));

    toggle(Named("article1"));
    EXPECT_GT(Named("article1")->GetRect()->Height(), closed);
    EXPECT_FALSE(Named("article1")->Find<TextureImage>());
}

TEST_F(ViewsPageTest, EveryCellShowsItsOwnPictureAfterAJumpInTheList)
{
    const auto strip = FindFirst<ImageListView>();
    std::vector<std::string> paths;
    for (int index = 0; index < 100; ++index)
        paths.push_back(index % 2 ? "ondemand/odd.png" : "ondemand/even.png");
    strip->SetList(paths);
    strip->UpdateSelection(51);
    StepSeconds(1);

    const auto cells = strip->GetNode()->FindAll<ImageListCell>();
    ASSERT_FALSE(cells.empty());
    for (const Ref<ImageListCell>& cell : cells)
        EXPECT_EQ(PictureWidth(cell, "TextureImage"), 2 + cell->ID % 2);
}

TEST_F(ViewsPageTest, TheRankUpPopupHasNoTitleAndLastsUntilItIsClosed)
{
    Press("rankUp");
    Settle();
    StepSeconds(1);
    EXPECT_THAT(TextsOf(Named("window")), ElementsAre("RANK UP", "9", "10", "關閉"));
    EXPECT_THAT(_sounds.Take(), ElementsAre(OutgameSE::RankUp));
    const Ref<Rect> number = Labelled("10")->GetRect();
    EXPECT_EQ(number->Pivot().x, 0.5f);
    EXPECT_NEAR(number->Position().x - number->Width() / 2, 72, 1)
        << "the left edge of the number must be where the layout puts it";

    EXPECT_FALSE(Shows("rank-up closed"));
    PressBackKey();
    StepUntil([] { return Shows("rank-up closed"); });
}

TEST_F(ViewsPageTest, StepsLookDifferentBeforeAndAfterTheCurrentStep)
{
    const std::vector<std::pair<int, std::string>> cases{
        {-2, "notCurrent before"},
        {0, "current currentOrLater"},
        {1, "notCurrent currentOrLater nextOrAfter next"},
        {2, "notCurrent currentOrLater nextOrAfter after"},
    };
    const Ref<Node> step = Named("step0");
    for (const auto& [diff, expected] : cases) {
        step->Get<DiffObjectContainer>()->Render(diff);
        std::vector<std::string> shown;
        for (const Ref<Node>& child : step->Children())
            if (child->IsActive())
                shown.push_back(child->Name());
        EXPECT_EQ(fmt::format("{}", fmt::join(shown, " ")), expected);
    }
}

TEST_F(ViewsPageTest, TheBackgroundWordsAreStackedAroundTheMiddle)
{
    std::vector<float> heights;
    for (const Ref<Node>& word : Named("words")->Children())
        heights.push_back(word->GetTransform()->LocalPosition().y);
    EXPECT_THAT(heights, ElementsAre(96, 0, -96));
}

TEST_F(ViewsPageTest, TheLaneLightsUpUnderTheHeldSlider)
{
    const auto input = FindFirst<InputManager>();
    const Ref<Node> knob = Named("knob");
    const Ref<Transform> lane = Named("lane")->GetTransform();
    const auto expectLook = [&](float width, float height, float alpha) {
        EXPECT_NEAR(lane->Scale().x, width, 0.001f);
        EXPECT_NEAR(lane->Scale().y, height, 0.01f);
        EXPECT_NEAR(knob->Find<Sprite>()->Alpha(), alpha, 0.001f);
    };
    expectLook(0.25f, 5, 0);
    EXPECT_EQ(knob->Find<Particles>()->Count(), 0);

    input->HoldSliderAt(5);
    Step(6);
    expectLook(0.695f, 102.5f, 0.5f);
    EXPECT_FLOAT_EQ(lane->LocalPosition().x, 4.17232f);
    EXPECT_FLOAT_EQ(knob->GetTransform()->LocalPosition().x, 4.17232f);
    Step(10);
    expectLook(1.14f, 5, 1);
    EXPECT_GT(knob->Find<Particles>()->Count(), 0);

    input->ReleaseSlider();
    StepSeconds(1);
    expectLook(0.25f, 5, 0);
    EXPECT_EQ(knob->Find<Particles>()->Count(), 0);
}

} // namespace
