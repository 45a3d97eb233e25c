#include "app/header/BackButtonModule.h"

#include "app/header/StandardSceneBase.h"
#include "engine/layout/Layouts.h"
#include "framework/scene/SceneManager.h"
#include "net/testing/LoggedInTest.h"

namespace {

struct DeadEndPresenter : StandardSceneBase {};
REGISTER_COMPONENT(DeadEndPresenter, StandardSceneBase);

using BackButtonModuleTest = LoggedInTest;

TEST_F(BackButtonModuleTest, WithoutAWayBackItLeadsHome)
{
    Layouts::Define("DeadEnd", "<DeadEndPresenter/>");
    Await(SceneManager::DebugStartAsync("DeadEnd"));
    Press("backButton");
    StepUntil([] { return SceneManager::CurrentSceneName() == "Home"; });
    EXPECT_FALSE(SceneManager::CanBack());
}

} // namespace
