#include "framework/input/InputBlockController.h"

#include "engine/testing/EngineTest.h"

namespace {

using Blocks = InputBlockController;

class InputBlockControllerTest : public EngineTest {
protected:
    InputBlockControllerTest()
    {
        Blocks::OnBlock().Subscribe(Owner::Program(), [this] { _heard += "block "; });
        Blocks::OnRelease().Subscribe(Owner::Program(), [this] { _heard += "release "; });
    }

    std::string Heard() { return std::exchange(_heard, {}); }

    std::string _heard;
};

TEST_F(InputBlockControllerTest, AnnouncesOnlyTheFirstBlockAndTheLastRelease)
{
    Blocks::Block();
    auto guard = Blocks::BlockWithUsing();
    Blocks::Release();
    EXPECT_TRUE(Blocks::IsBlocking());
    EXPECT_EQ(Heard(), "block ");

    guard.Dispose();
    EXPECT_FALSE(Blocks::IsBlocking());
    EXPECT_EQ(Heard(), "release ");

    Blocks::Release();
    EXPECT_EQ(Heard(), "release ");
    Blocks::Block();
    EXPECT_TRUE(Blocks::IsBlocking());
}

TEST_F(InputBlockControllerTest, ABlockCannotBeReleasedByAnotherHolder)
{
    auto dropped = Blocks::BlockWithUsing();
    Blocks::ForceRelease();
    const auto held = Blocks::BlockWithUsing();

    dropped.Dispose();
    dropped.Dispose();
    Blocks::Release();
    EXPECT_TRUE(Blocks::IsBlocking());
}

TEST_F(InputBlockControllerTest, AllBlocksReturnAfterATemporaryRelease)
{
    EXPECT_FALSE(Blocks::ForceReleaseTemporary());
    for (int count = 0; count < 3; ++count)
        Blocks::Block();
    {
        const auto released = Blocks::ForceReleaseTemporary();
        EXPECT_FALSE(Blocks::IsBlocking());
    }
    EXPECT_EQ(Heard(), "block release block ");

    for (int count = 0; count < 3; ++count) {
        EXPECT_TRUE(Blocks::IsBlocking());
        Blocks::Release();
    }
    EXPECT_FALSE(Blocks::IsBlocking());
}

TEST_F(InputBlockControllerTest, ABlockThatEndsWhileSetAsideIsNotRestored)
{
    auto guard = Blocks::BlockWithUsing();
    Blocks::Block();
    auto aside = Blocks::SetAside();
    auto dialog = Blocks::BlockWithUsing();

    guard.Dispose();
    Blocks::Release();
    EXPECT_TRUE(Blocks::IsBlocking());
    dialog.Dispose();
    aside.Restore();
    EXPECT_FALSE(Blocks::IsBlocking());
}

TEST_F(InputBlockControllerTest, BlocksSetAsideStayLiftedUnlessTheyAreRestored)
{
    auto guard = Blocks::BlockWithUsing();
    (void)Blocks::SetAside();
    EXPECT_FALSE(Blocks::IsBlocking());

    const auto next = Blocks::BlockWithUsing();
    guard.Dispose();
    EXPECT_TRUE(Blocks::IsBlocking());
}

} // namespace
