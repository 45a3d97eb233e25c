#include "debug/robot/Robot.h"
#include "engine/app/Screen.h"
#include "engine/canvas/Canvas.h"
#include "engine/graphics/render/DrawList.h"
#include "engine/graphics/render/SceneWalk.h"
#include "engine/graphics/world/Camera.h"
#include "engine/scene/Scenes.h"
#include "features/club/stage/ClubBackgroundModule.h"
#include "framework/appbase/Option.h"
#include "live/cutins/LiveNormalCutinManager.h"
#include "live/scene/SkillManager.h"
#include "live/sound/SoundManager.h"
#include "live/testing/LiveTest.h"
#include "master/cards/CardMaster.h"

namespace {

// Tests of what a live shows apart from its notes.
class LiveShowTest : public LiveTest {
protected:
    static int DrawCalls()
    {
        DrawList world(Screen::Size(), {});
        for (const Ref<Camera>& camera : Camera::All())
            AddWorld(world, *camera);
        DrawList interface(Screen::Size(), {});
        for (const Ref<Canvas>& canvas : Canvas::All())
            AddCanvas(interface, *canvas);
        return int(world.Batches().size() + interface.Batches().size());
    }

    // Returns the indices of the cut-in's panels in the order in which they appear. Ends when no panel has been visible
    // for a second.
    std::vector<int> WatchCutin()
    {
        const auto frames = FindFirst<NormalCutinView>()->GetNode()->FindAll<CutinObject>(WithInactive);
        std::vector<int> shown;
        for (int quietFrames = 0; quietFrames < 60; ++quietFrames, Step()) {
            for (int frame = 0; frame < std::ssize(frames); ++frame) {
                if (!frames[frame]->GetNode()->IsActive())
                    continue;
                quietFrames = 0;
                if (std::ranges::count(shown, frame) == 0)
                    shown.push_back(frame);
            }
        }
        return shown;
    }
};

TEST_F(LiveShowTest, ADenseChartNeedsNoMoreThanFortyDrawCalls)
{
    // A live may take 40 draw calls. In tests, the pictures of the four dancers (one call each) and of the cut-in (two
    // calls) are missing.
    constexpr int Budget = 40 - 6;
    const Robot robot({});
    Start(Prepare({Expert}));
    for (float time = 45; time < 70; time += 0.5f) {
        PlayUntil(time);
        ASSERT_LE(DrawCalls(), Budget) << time;
    }
}

TEST_F(LiveShowTest, SkillCutinsShowThreePicturesAndComboCutinsTwo)
{
    const Robot robot({});
    Start(Prepare({Easy}));
    Option::Current().ShowComboCutin = false;
    PlayUntil(FindFirst<SkillManager>()->InvokeTimes().front());
    EXPECT_THAT(WatchCutin(), testing::ElementsAre(0, 1, 2));

    Option::Current().ShowComboCutin = true;
    Option::Current().ShowSkillCutin = false;
    StepUntil([] { return FindFirst<NormalCutinView>()->GetNode()->Find<CutinObject>() != nullptr; }, 60);
    EXPECT_EQ(_model->Combo() % _model->EffectTriggerComboCount(), 0);
    Option::Current().ShowComboCutin = false;
    // The cut-in for the combo is still running. A skill that fires now does not interrupt it, so only the two pictures
    // of the combo's cut-in appear.
    const Ref<LiveNormalCutinManager> cutins = FindFirst<LiveNormalCutinManager>();
    cutins->Play(Player::Data->MainDeckMainCards().front()->Master()->Id);
    EXPECT_THAT(WatchCutin(), testing::ElementsAre(0, 1));

    cutins->Play(LiveNormalCutinManager::NoCard);
    Step(2);
    cutins->Reset();
    EXPECT_THAT(WatchCutin(), testing::ElementsAre(0));
}

TEST_F(LiveShowTest, APerfectLiveEndsInCheers)
{
    const Robot robot({});
    Start(Prepare({Easy}));
    StepUntil([&] { return _model->Combo() == _model->TotalNoteCount(); }, LongestLive);
    AwaitText("PERFECT FULL COMBO");

    AwaitText("LIVE CLEAR");
    EXPECT_EQ(FindFirst<ClubCharacter>()->CurrentPose(), ClubCharacter::SDPose::Good);
}

TEST_F(LiveShowTest, LosingAllLifeDimsTheClubUntilTheEnd)
{
    Start(Prepare({Easy}));
    const Ref<ClubBackgroundModule> club = Await(ClubBackgroundModule::GetInstanceAsync());
    const Ref<Graphic> wall = club->Objects().front()->GetNode()->Find<Graphic>();
    StepUntil([&] { return _model->HP() == 0; }, LongestLive);
    StepSeconds(2);
    EXPECT_LT(wall->Tint().r, 0.5f);

    StepUntil([&] { return _music->IsFinished(); }, LongestLive);
    AwaitText("LIVE FAILED");
    EXPECT_TRUE(Shows("活力用完了")); // This text is about the life in this live. The stamina may still be full.
    EXPECT_EQ(club->Characters().front()->CurrentPose(), ClubCharacter::SDPose::Bad);
    PlayToTheEnd();
    EXPECT_EQ(wall->Tint(), Color::White);
}

} // namespace
