#include "framework/adv/character/Live2DCharacterManager.h"

#include "engine/app/Screen.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/Renderer.h"
#include "engine/testing/WidgetTest.h"
#include "framework/adv/character/Live2DCharacterTouchDetector.h"
#include "framework/adv/character/testing/TestModels.h"

namespace {

using testing::ElementsAre;

class Live2DCharacterManagerTest : public WidgetTest {
protected:
    Live2DCharacterManagerTest()
    {
        TestModels::Install();
        _manager = Show("<Live2DCharacterManager/>")->Get<Live2DCharacterManager>();
    }

    Ref<Live2DCharacterController> Create(std::string name, std::string model = "model")
    {
        return Await(_manager->CreateCharacterAsync(std::move(name), std::move(model), "voices"));
    }

    Ref<Live2DCharacterController> Shown(std::string name = "a")
    {
        const auto character = Create(std::move(name));
        Await(character->ShowAsync(0));
        return character;
    }

    // Returns the current motion and expression as "motion@expression".
    static std::string Doing(Ref<Live2DCharacterController> character)
    {
        const PuppetActor& actor = character->Model()->Actor();
        return actor.MotionName() + "@" + At(actor.Data().expressions, actor.Expression()).name;
    }

    Ref<Live2DCharacterManager> _manager;
};

TEST_F(Live2DCharacterManagerTest, TwoCharactersCannotHaveTheSameName)
{
    const std::size_t nodes = _manager->GetNode()->Branch().size();
    EXPECT_FALSE(Create("a", "missing"));
    CancelSource source;
    const auto cancelled = _manager->CreateCharacterAsync("a", "model", "voices", source.Token());
    source.Cancel();
    EXPECT_FALSE(Await(cancelled));

    const auto first = _manager->CreateCharacterAsync("a", "model", "voices");
    EXPECT_FALSE(Create("a"));
    EXPECT_EQ(_manager->GetCharacter("a"), Await(first));

    EXPECT_TRUE(_manager->RemoveCharacterAsync("a", 0).IsDone());
    EXPECT_EQ(_manager->GetNode()->Branch().size(), nodes);
    EXPECT_TRUE(Create("a"));
}

TEST_F(Live2DCharacterManagerTest, HiddenCharactersAreNotFoundByPosition)
{
    Create("hidden");
    const auto shown = Shown("shown");
    EXPECT_EQ(_manager->GetCharacterFromPosition(0), shown);
    Await(shown->MoveToAsync(300, 600, Ease::Linear), 0.55f);
    EXPECT_FALSE(_manager->GetCharacterFromPosition(0));
    EXPECT_EQ(_manager->GetCharacterFromPosition(300), shown);

    const Task<> removal = _manager->RemoveAllCharactersAsync(0.5f);
    StepSeconds(0.25f);
    EXPECT_EQ(_manager->GetCharacter("shown"), shown);
    Await(removal);
    EXPECT_TRUE(_manager->CharacterControllers().empty());
    EXPECT_TRUE(Camera::All().empty());
}

TEST_F(Live2DCharacterManagerTest, MotionsPlayInOrderWithTheirExpressions)
{
    const struct {
        const char* list;
        bool returns;
        std::vector<std::string> seen;
        bool blinksAtTheEnd;
    } cases[] = {
        {"nod_01_E@E_joy,shake_01@E_joy", true, {"nod_01_E@E_joy", "shake_01@E_normal", "idle_01@E_normal"}, false},
        {"nod_01_E@E_joy", false, {"nod_01_E@E_joy", "@E_joy"}, true},
        {"nod_01_E@E_unknown", false, {"nod_01_E@", "@"}, true},
        {"unknown,nod_01", true, {"@"}, true},
    };
    for (const auto& [list, returns, expected, blinks] : cases) {
        const auto character = Shown(list);
        character->PlayAnimation(list, returns);
        std::vector<std::string> seen{Doing(character)};
        for (int frame = 0; frame < 120; ++frame) {
            Step();
            if (Doing(character) != seen.back())
                seen.push_back(Doing(character));
        }
        EXPECT_EQ(seen, expected) << list;
        EXPECT_EQ(character->Model()->Actor().Blinks(), blinks) << list;
    }

    EXPECT_THAT(Shown()->GetAllMotions(false, false), ElementsAre("nod_01", "shake_01"));
    EXPECT_THAT(Shown("b")->Expressions(), ElementsAre("E_normal", "E_joy"));
}

TEST_F(Live2DCharacterManagerTest, ANewFadeReplacesTheFadeInProgress)
{
    const auto character = Create("a");
    character->ShowAsync(1).Forget();
    StepSeconds(0.5f);
    Await(character->HideAsync(1), 0.55f);
    EXPECT_FALSE(character->GetNode()->IsActive());

    for (const float showTime : {0.0f, 0.2f}) {
        Await(character->ShowAsync(0));
        const Task<> removal = character->HideAsync(1, true);
        StepSeconds(0.5f);
        character->ShowAsync(showTime).Forget();
        StepSeconds(1);
        ASSERT_TRUE(character && removal.IsDone());
        EXPECT_TRUE(character->GetNode()->IsActive());
        EXPECT_EQ(character->CrossFader()->Opacity(), 1);
    }
}

TEST_F(Live2DCharacterManagerTest, TheMouthOpensGraduallyWithTheVoicesLoudness)
{
    const auto character = Shown();
    const auto input = character->GetNode()->Get<Orvel::Addons::Live2D::Live2DCharacterLipSyncInput>();
    input->Smoothing = 1.0f;
    character->SetRmsGetter([] { return 5.0f; });
    for (const float expected : {0.045f, 0.144f, 0.264f, 0.385f, 0.496f}) {
        Step();
        EXPECT_NEAR(character->Model()->Actor().MouthOpening(), expected, 0.001f);
    }
    character->PlayVoice("line", false);
    Step();
    EXPECT_EQ(character->Model()->Actor().MouthOpening(), 0);
}

TEST_F(Live2DCharacterManagerTest, OpacityAndColourFiltersApplyToEachCharacterSeparately)
{
    Screen::SetSize(192, 108);
    const auto left = Shown("left");
    const auto right = Shown("right");
    left->SetPositionX(-700);
    right->SetPositionX(700);
    right->CrossFader()->SetOpacity(0.5f);
    const auto seen = [](float x) {
        Step(2);
        return Renderer::Snapshot().ColorAt({x, 40});
    };
    EXPECT_NEAR(seen(26).r, 1, 0.02f);
    EXPECT_NEAR(seen(96).r, 0, 0.02f);
    EXPECT_NEAR(seen(166).r, 0.5f, 0.02f);

    left->CrossFader()->ApplyFilter("暗所", "#0000FF", 0, 0, 0);
    EXPECT_NEAR(seen(26).b, 1, 0.02f);
    left->CrossFader()->ApplyFilter("セピア", "", 0, 0, 0);
    EXPECT_NEAR(seen(26).r, 0.3f, 0.02f);
    left->CrossFader()->ApplyFilter("", "no colour", 0, 0, 0);
    EXPECT_NEAR(seen(26).r, 0.3f, 0.02f);
    left->CrossFader()->ApplyFilter("", "#808080", 0, 0, 0);
    EXPECT_NEAR(seen(26).r, 0.5f, 0.02f);
}

TEST_F(Live2DCharacterManagerTest, OnlyTouchesOnTheCharactersBodyCount)
{
    const auto character = Shown();
    int touches = 0;
    character->GetNode()->Add<Orvel::Addons::Live2D::Live2DCharacterTouchDetector>()->OnTouched().Subscribe(
        character.Get(), [&] { ++touches; });
    const Box display = character->CrossFader()->CharaDisplay()->GetRect()->WorldBounds();
    TapAt(display.PointAt({0.75f, 0.6f}));
    EXPECT_EQ(touches, 0);
    TapAt(display.PointAt({0.6f, 0.6f}));
    EXPECT_EQ(touches, 1);
}

} // namespace
