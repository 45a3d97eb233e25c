#include "net/testing/ScreenTest.h"

#include "engine/layout/Layouts.h"
#include "framework/appbase/FadeModuleBase.h"
#include "master/items/StockMaster.h"
#include "net/DifferencesFromServer.h"

#include <fmt/ranges.h>
#include <ranges>

namespace {

struct ElsewherePresenter : FadeModuleBase {};

int LastNumberIn(const std::vector<std::string>& texts)
{
    const std::string all = fmt::to_string(fmt::join(texts, " "));
    std::string digits;
    for (const char character : all | std::views::reverse) {
        if (std::isdigit(static_cast<unsigned char>(character)))
            digits.insert(digits.begin(), character);
        else if (!digits.empty() && character != ',')
            break;
    }
    if (digits.empty())
        throw std::runtime_error(fmt::format("There is no price in \"{}\"", all));
    return std::stoi(digits);
}

// Returns the stock under which a payment is counted. Free and bought diamonds are counted together, because a price in
// free diamonds can also be paid with bought ones.
int PurseOf(int stockId)
{
    return StockMaster::IsDiamond(stockId) ? StockMaster::FreeDiamondId : stockId;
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

void ScreenTest::AwaitRoom(Task<> task)
{
    constexpr float RealSeconds = 60;
    StepUntilArrived([&task] { return !task.IsRunning(); }, RealSeconds);
    Await(task);
}

void ScreenTest::ExpectServerAgrees()
{
    EXPECT_THAT(Await(DifferencesFromServerAsync()), testing::IsEmpty());
}

void ScreenTest::ExpectToPay(const std::vector<Price>& prices, const std::function<void()>& pay)
{
    std::map<int, int> shown, paid;
    for (const auto& [stockId, tag] : prices)
        shown[PurseOf(stockId)] += LastNumberIn(TextsOf(tag));
    const auto before = Player::Data->Inventory.Stocks;
    pay();
    Settle();
    for (const auto& [stockId, amount] : before)
        paid[PurseOf(stockId)] += amount - Player::GetStockNum(stockId);
    std::erase_if(paid, [](const auto& each) { return each.second <= 0; });
    EXPECT_EQ(paid, shown)
        << "the amounts that were paid must be equal to the prices on the screen. Both are listed by stock id";
    ExpectServerAgrees();
}

void ScreenTest::OpenHomeUnlessAnyIsOpen()
{
    if (!SceneManager::CurrentScene())
        Open("Home");
}
