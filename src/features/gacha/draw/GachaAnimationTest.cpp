#include "engine/canvas/CanvasGroup.h"
#include "engine/input/Picking.h"
#include "features/gacha/GachaDrawData.h"
#include "features/gacha/draw/GachaAnimationModel.h"
#include "features/gacha/draw/GachaAnimationPresenter.h"
#include "features/gacha/draw/steps/GachaAnimationNextMemberAnimation.h"
#include "framework/scene/testing/StandIns.h"
#include "master/gacha/GachaMaster.h"
#include "net/testing/ScreenTest.h"

using namespace Shared::Services;
using testing::ElementsAre;

namespace {

constexpr int Single = 131001, Ep = 122001, Lp = 143001, Platinum = 524001, Master = 117001, SecondMaster = 717001;

class GachaAnimationTest : public ScreenTest {
protected:
    static void Draw(std::vector<GachaCard> cards)
    {
        const auto draw =
            std::make_shared<GachaDrawData>(GachaResponse{.DrawCards = std::move(cards)}, GachaDrawMaster::First());
        Open<GachaAnimationPresenter>(
            [draw](Ref<GachaAnimationPresenter> show) { return show->InitializeAsync(draw); });
    }

    static bool IsOver() { return SceneManager::CurrentSceneName() == "GachaResult"; }

    // Taps until the animation is over, and returns the names of the cards that have appeared.
    static std::vector<std::string> Watch(float secondsBetweenTaps = 0.3f)
    {
        std::vector<std::string> names;
        for (int taps = 0; !IsOver(); ++taps) {
            if (taps > 600)
                throw std::runtime_error("the show does not end");
            if (const Ref<Node> name = Named("cardName")) {
                const std::string text = name->Get<Label>()->Text();
                if (names.empty() || names.back() != text)
                    names.push_back(text);
            }
            TapAt({300, 300});
            StepSeconds(secondsBetweenTaps);
        }
        return names;
    }
};

TEST_F(GachaAnimationTest, TapsShowEveryCardAndThenTheResults)
{
    Draw({{Ep}, {Single}, {Platinum}});
    EXPECT_THAT(Watch(), ElementsAre("電鍋在唱歌", "別動，我在錄音", "十二公尺"));
}

TEST_F(GachaAnimationTest, TheCharactersNameIsInvisibleBeforeTheReveal)
{
    Draw({{Platinum, GachaCardStatus::NewCard}});
    Press("跳過");
    StepUntil([] { return Named("characterName") != nullptr; }, 20);
    EXPECT_EQ(CanvasGroup::AlphaOf(*Named("characterName")), 0);
}

TEST_F(GachaAnimationTest, TapsWorkWhileAnotherFingerRestsOnTheScreen)
{
    Draw({{Ep}, {Single}});
    FingerDown({1500, 300});
    for (int taps = 0; taps < 60 && !IsOver(); ++taps) {
        FingerDown({300, 300}, 1);
        FingerUp({300, 300}, 1);
        StepSeconds(0.3f);
    }
    EXPECT_TRUE(IsOver());
}

TEST_F(GachaAnimationTest, SkippingStopsOnlyAtANewRareCard)
{
    using enum GachaCardStatus;
    Draw({{Ep, NewCard}, {Platinum, AddDuplicate}, {Lp, NewCard}, {Single, NewCard}, {Platinum, RoyalStock}});
    Press("跳過");
    AwaitText("現在是水位時間");
    EXPECT_FALSE(Named("skip"));
    StepUntil([] { return Named("tap") != nullptr; });
    TapAt({300, 300});
    StepUntil([] { return Named("skip") != nullptr; });
    Press("跳過");
    StepUntil(IsOver, 5);
}

TEST_F(GachaAnimationTest, TheSkipButtonWorksEvenWhenPressedSlowly)
{
    using enum GachaCardStatus;
    Draw({{Ep, AddDuplicate}, {Single, AddDuplicate}, {Ep, AddDuplicate}, {Single, AddDuplicate}});
    StepUntil([] { return Named("nextMember") != nullptr; }, 20);
    StepSeconds(1);
    const Vector2 button = *ReachablePoint(*Named("skip"));
    FingerDown(button);
    StepSeconds(0.1f);
    FingerUp(button);
    StepUntil(IsOver, 5);
}

TEST_F(GachaAnimationTest, TheAnimationCanBeSkippedAtAnyMoment)
{
    using enum GachaCardStatus;
    for (float seconds = 0; seconds < 14; seconds += 1.3f) {
        SCOPED_TRACE(seconds);
        Draw({{Ep, AddDuplicate}, {Platinum, RoyalStock}, {Lp, AddDuplicate}, {Single}});
        StepSeconds(seconds);
        for (int presses = 0; presses < 4 && !IsOver(); ++presses) {
            if (Named("skip"))
                Press("跳過");
            else
                TapAt({300, 300});
            StepSeconds(1);
        }
        EXPECT_TRUE(IsOver());
        while (!IsOver())
            Watch();
    }
}

TEST_F(GachaAnimationTest, TheResultsOpenEvenIfTheMileageCannotBeLoaded)
{
    _server.Command("fail GetMileageStatusAsync 108");
    Draw({{Ep, GachaCardStatus::AddDuplicate}});
    Press("跳過");
    Acknowledge("目前無法使用");
    AwaitScreen("GachaResult");
    EXPECT_FALSE(Named("remaining")) << "without the mileage status, the distance to the next rank must be hidden";
}

TEST_F(GachaAnimationTest, TheTitleScreenOpensIfTheResultsCannotBeShown)
{
    StandIns::HideScreen("GachaResult");
    Draw({{Ep, GachaCardStatus::AddDuplicate}});
    Press("跳過");
    AwaitScreen("Title");
    ExpectError("GachaResult");
}

TEST_F(GachaAnimationTest, CardsOfTheHighestRarityAppearOneAfterAnother)
{
    Draw({{Master, GachaCardStatus::AddDuplicate}, {SecondMaster}});
    EXPECT_THAT(Watch(1), ElementsAre("九秒空白", "第二位里民"));
}

TEST_F(GachaAnimationTest, HidingAMembersAnnouncementAlsoRemovesItsNoiseEffect)
{
    Draw({{Ep}});
    const auto stage = Current<GachaAnimationPresenter>()->GetNode()->Find<GachaAnimationNextMemberAnimation>();
    stage->SetData(GachaAnimationModel::RarityBelowAnniversary, nullptr, true);
    stage->PlayFirstRarityAsync({}).Forget();
    StepUntil([] { return Named("noise") != nullptr; });
    stage->Hide();
    EXPECT_FALSE(Named("noise")) << "the noise must end with its member, or it would cover the next one after a skip";
}

} // namespace
