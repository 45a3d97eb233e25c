#include "framework/appbase/TransitionFadeModuleBase.h"

#include "engine/graphics/testing/DrawingTest.h"
#include "engine/layout/Layouts.h"
#include "ui/effects/TransitionEffect.h"

namespace {

struct CurtainPresenter : TransitionFadeModuleBase {};

REGISTER_COMPONENT(CurtainPresenter, TransitionFadeModuleBase);

class TransitionFadeModuleBaseTest : public DrawingTest {
protected:
    const Ref<CurtainPresenter> _screen = Instantiate(Layouts::Parse<CurtainPresenter>(R"(
        <CurtainPresenter>
          <Shape color="#00f"/>
          <Image id="_transition" color="#f00">
            <with><TransitionEffect/><Canvas order="1"/><CanvasGroup ignoresParents="yes"/></with>
          </Image>
        </CurtainPresenter>)"),
                                                      canvas);

    static testing::AssertionResult SidesShow(Color left, Color right)
    {
        return ScreenShows({{{2, 50}, left}, {{95, 50}, right}});
    }
};

TEST_F(TransitionFadeModuleBaseTest, TheCoverHidesTheScreenBeforeItCloses)
{
    Await(_screen->OpenAsync());
    EXPECT_TRUE(_screen->FinishOpenAsync().IsDone());
    EXPECT_TRUE(SidesShow(Blue, Blue));

    const Task<> covering = _screen->TransitAsync(true);
    Step(9);
    EXPECT_TRUE(SidesShow(Red, Blue));
    Await(covering);
    EXPECT_TRUE(SidesShow(Red, Red));

    const Task<> closing = _screen->CloseAsync();
    Step(9);
    EXPECT_TRUE(ScreenShows({{{4, 50}, Color::Black}, {{97, 50}, Red}}));
    Await(closing);
    EXPECT_FALSE(_screen->IsTransitionEnabled());
}

TEST_F(TransitionFadeModuleBaseTest, TheCoverDisappearsAfterTheScreenOpens)
{
    _screen->GetNode()->Find<TransitionEffect>()->SetEffectFactor(1);
    Await(_screen->FinishOpenAsync());
    EXPECT_TRUE(SidesShow(Blue, Blue));
}

} // namespace
