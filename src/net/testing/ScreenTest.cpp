#include "net/testing/ScreenTest.h"

#include "core/Json.h"
#include "engine/layout/Layouts.h"
#include "framework/appbase/FadeModuleBase.h"
#include "net/ApiClient.h"
#include "shared/api/IUserService.h"

namespace {

struct ElsewherePresenter : FadeModuleBase {};

// By name, for the two sides need not have got their things in the same order.
std::map<std::string, std::string> HoldingsOf(const Shared::Services::UserResponse& user)
{
    std::map<std::string, std::string> holdings{
        {"level", ToJson(user.Profile->Level)},
        {"rating", ToJson(user.Profile->HighScoreRating)},
        {"stamina", ToJson(user.Voltage.GetCurrentValue())},
    };
    const auto add = [&holdings](std::string_view kind, const auto& entries) {
        for (const auto& [id, entry] : entries)
            holdings[fmt::format("{} {}", kind, id)] = ToJson(entry);
    };
    add("stock", user.Inventory.Stocks);
    add("card", user.Inventory.Cards);
    add("unit", user.UnitLevels);
    add("chart", user.ChartClearInfos);
    return holdings;
}

} // namespace

void ScreenTest::Open(std::string_view sceneName)
{
    Await(SceneManager::DebugStartAsync(std::string(sceneName)));
    Settle();
}

void ScreenTest::AwaitScreen(std::string_view sceneName, float timeLimit)
{
    try {
        StepUntil([&] { return SceneManager::CurrentSceneName() == sceneName && !SceneManager::IsLoading(); },
                  timeLimit);
    } catch (const std::exception& error) {
        throw std::runtime_error(
            fmt::format("The screen is {}, not {}. {}", SceneManager::CurrentSceneName(), sceneName, error.what()));
    }
}

void ScreenTest::GoBackTo(std::string_view sceneName)
{
    PressBackKey();
    AwaitScreen(sceneName);
}

void ScreenTest::LeaveAndComeBack()
{
    [[maybe_unused]] static const bool isRegistered = [] {
        REGISTER_COMPONENT(ElsewherePresenter, FadeModuleBase);
        return true;
    }();
    Layouts::Define("Elsewhere", "<ElsewherePresenter/>");
    Await(SceneManager::LoadSceneAsync<ElsewherePresenter>());
    Await(SceneManager::BackAsync());
    Settle();
}

void ScreenTest::ExpectServerAgrees()
{
    const auto held = Await(ApiClient::Create<Shared::Services::IUserService>().GetFullUserInfoAsync());
    EXPECT_THAT(HoldingsOf(*Player::Data), testing::ContainerEq(HoldingsOf(*held)));
}

void ScreenTest::OpenHomeUnlessAnyIsOpen()
{
    if (!SceneManager::CurrentScene())
        Open("Home");
}
