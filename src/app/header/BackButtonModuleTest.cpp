#include "app/header/BackButtonModule.h"

#include "app/header/StandardSceneBase.h"
#include "engine/layout/Layouts.h"
#include "engine/net/RpcError.h"
#include "framework/scene/SceneManager.h"
#include "net/testing/LoggedInTest.h"
#include "shared/services/ApiStatusCode.h"

namespace {

struct DeadEndPresenter : StandardSceneBase {};
REGISTER_COMPONENT(DeadEndPresenter, StandardSceneBase);

using BackButtonModuleTest = LoggedInTest;

TEST_F(BackButtonModuleTest, LeadsHomeWhenThereIsNoPreviousScreen)
{
    Layouts::Define("DeadEnd", "<DeadEndPresenter/>");
    Await(SceneManager::DebugStartAsync("DeadEnd"));
    Press("backButton");
    StepUntil([] { return SceneManager::CurrentSceneName() == "Home"; });
    EXPECT_FALSE(SceneManager::CanBack());
}

TEST_F(BackButtonModuleTest, LeadsHomeWhenThePreviousScreenHasExpired)
{
    Layouts::Define("DeadEnd", "<DeadEndPresenter/>");
    Await(SceneManager::DebugStartAsync("DeadEnd"));
    SceneManager::ClearBackSceneStack();
    SceneManager::PushSceneLoadStack<DeadEndPresenter>(
        [](auto) { throw RpcError(static_cast<RpcStatus>(Shared::Services::ApiStatusCode::TermsNotValid), ""); });
    SceneManager::PushSceneLoadStack<DeadEndPresenter>();
    Press("backButton");
    Acknowledge("現在不是開放期間。");
    StepUntil([] { return SceneManager::CurrentSceneName() == "Home"; });
}

} // namespace
