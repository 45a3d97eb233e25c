#include "framework/scene/SingleAnimationModuleBase.h"

#include "engine/canvas/Rect.h"
#include "engine/layout/Layouts.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/testing/EngineTest.h"

namespace {

struct DrawerModule : SingleAnimationModuleBase {};

REGISTER_COMPONENT(DrawerModule, SingleAnimationModuleBase);

using SingleAnimationModuleBaseTest = EngineTest;

TEST_F(SingleAnimationModuleBaseTest, OpeningPlaysTheClipAndClosingReversesIt)
{
    MotionFiles::Define("Drawer", R"(<Clips><Clip name="Pull"><Move x="0: -100, 0.5: 0"/></Clip></Clips>)");
    const Ref<DrawerModule> drawer = Instantiate(
        Layouts::Parse<DrawerModule>(R"(<DrawerModule><with><ClipPlayer clips="Drawer"/></with></DrawerModule>)"));
    StepSeconds(1);
    EXPECT_EQ(drawer->GetRect()->Position().x, -100);

    Await(drawer->OpenAsync());
    EXPECT_EQ(drawer->GetRect()->Position().x, 0);

    const Task<> closing = drawer->CloseAsync();
    StepSeconds(0.25f);
    EXPECT_NEAR(drawer->GetRect()->Position().x, -50, 4);
    Await(closing);
    EXPECT_EQ(drawer->GetRect()->Position().x, -100);
}

} // namespace
