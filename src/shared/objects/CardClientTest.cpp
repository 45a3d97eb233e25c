#include "shared/objects/Card.h"

#include "assets/testing/LocalResources.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/Picture.h"
#include "engine/testing/EngineTest.h"
#include "shared/testing/SampleWorld.h"

using namespace Shared::Objects;
using CardPictureTest = EngineTest;

TEST_F(CardPictureTest, AFullScreenPictureIsMovedSoThatTheHeadIsVisible)
{
    SampleWorld::FillCardTables();
    const Ref<Node> screen = Node::New();
    screen->GetRect()->AnchorAt({0.5f, 0.5f});
    screen->GetRect()->SetSize({1000, 1400});
    Rect& picture = *Node::New("Picture", screen)->GetRect();
    picture.Stretch();
    picture.SetSizeDelta({0, 600});

    Card{.Id = 4}.AdjustCardIllustFullScreenPosition(picture);
    EXPECT_FLOAT_EQ(picture.Position().y, 300);
    Card{.Id = 4}.AdjustCardIllustFullScreenPosition(picture, {0, 1000});
    EXPECT_FLOAT_EQ(picture.Position().y, 400);
    Card{.Id = 4, .IllustType = CardIllustType::LimitBreak}.AdjustCardIllustFullScreenPosition(picture);
    EXPECT_FLOAT_EQ(picture.Position().y, -100);
}

TEST_F(CardPictureTest, AMissingPoseDoesNotShiftTheOtherPoses)
{
    const LocalResources resources({
        {"ondemand/sd_card_chara/sd_card_chara_000000012_10.png", LocalResources::Png(2, 2)},
        {"ondemand/sd_card_chara/sd_card_chara_000000012_12.png", LocalResources::Png(6, 2)},
    });

    const auto poses = Await(Card::LoadSDSpriteAllAsync(12, true));
    TakeErrors(); // the error about the missing pose must not fail the test
    ASSERT_THAT(poses, testing::ElementsAre(testing::NotNull(), nullptr, testing::NotNull()));
    EXPECT_EQ(poses[2]->Size(), Vector2(6, 2));
    EXPECT_EQ(poses[2]->Pivot(), Vector2(0.5f, 0));
}
