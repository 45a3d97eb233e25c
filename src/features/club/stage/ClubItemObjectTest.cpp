#include "features/club/stage/ClubItemObject.h"

#include "engine/app/Screen.h"
#include "engine/canvas/Rect.h"
#include "engine/layout/Layouts.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/testing/EngineTest.h"

namespace {

class ClubItemObjectTest : public EngineTest {
protected:
    Ref<ClubItemObject> Place(std::string_view layout)
    {
        const Ref<ClubItemObject> object = Instantiate(Layouts::Parse<ClubItemObject>(layout), _stage);
        object->Initialize(std::make_shared<Shared::Objects::ClubItem>());
        return object;
    }

    const Ref<Node> _stage = Node::New();
};

TEST_F(ClubItemObjectTest, AnItemsAnimationRepeatsInTimeWithTheMeasure)
{
    struct Case {
        float clipSeconds, measureSeconds, loops;
    };
    for (const auto [clipSeconds, measureSeconds, loops] :
         {Case{1, 2, 2}, {4, 2, 0.5f}, {20, 1.6f, 0.125f}, {0.5f, 1.846f, 4}, {0, 2, 0}}) {
        const std::string file = fmt::format("Beat{}", int(clipSeconds * 10));
        MotionFiles::Define(
            file, fmt::format(R"(<Clips><Clip name="A" ends="loop"><Move turn="{}: 0"/></Clip></Clips>)", clipSeconds));
        const auto object = Place(fmt::format(R"(<ClubItemObject><ClipPlayer clips="{}"/></ClubItemObject>)", file));

        object->SetTime(3.1f, measureSeconds);

        EXPECT_NEAR(object->GetNode()->Find<ClipPlayer>()->DefaultState()->NormalizedTime(), std::fmod(3.1f * loops, 1),
                    1e-4f)
            << clipSeconds;
    }
}

TEST_F(ClubItemObjectTest, RemovingAnItemAlsoRemovesThePartInTheCharactersHand)
{
    const Ref<Node> hand = Node::New("hand", Node::New("dj", _stage));
    const auto object = Place(R"(<ClubItemObject><TransferObject id="_transferObjects" ParentPath="dj/hand">
                                   <Node/><Node name="normal"/><Node name="special"/></TransferObject></ClubItemObject>)");
    ASSERT_EQ(hand->ChildCount(), 1);
    EXPECT_TRUE(hand->Child(0)->AtPath("normal")->IsActive());
    EXPECT_FALSE(hand->Child(0)->AtPath("special")->IsActive());

    object->GetNode()->Destroy();
    EXPECT_EQ(hand->ChildCount(), 0);
}

TEST_F(ClubItemObjectTest, ASideItemMovesOutwardsOnAWiderScreen)
{
    const Ref<Node> speaker = Instantiate(Layouts::Parse(R"(<ClubItemAdjuster pos="-3 0"/>)"), _stage);
    const Ref<Rect> place = speaker->GetRect();
    for (const auto [width, x] : {std::pair{1920, -3.0f}, {2400, -5.4f}, {1440, -3.0f}}) {
        Screen::SetSize(width, 1080);
        Step();
        EXPECT_FLOAT_EQ(place->WorldPosition().x, x) << width;
    }
}

} // namespace
