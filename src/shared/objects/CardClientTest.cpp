#include "shared/objects/Card.h"

#include "engine/canvas/Rect.h"
#include "engine/testing/EngineTest.h"
#include "shared/testing/SampleWorld.h"

using namespace Shared::Objects;
using CardPictureTest = EngineTest;

TEST_F(CardPictureTest, TheHeadIsMovedIntoViewAsFarAsThePictureOverhangs)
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
