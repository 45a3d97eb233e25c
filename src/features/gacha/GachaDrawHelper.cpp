#include "features/gacha/GachaDrawHelper.h"

#include "app/header/MenuButtonModule.h"
#include "app/links/DeepLinkManager.h"
#include "features/gacha/GachaDrawData.h"
#include "features/gacha/GachaResultPresenter.h"
#include "features/gacha/draw/GachaAnimationPresenter.h"
#include "features/gacha/result/AuditionGachaSelectedResultPopUp.h"
#include "features/gacha/top/GachaTopPresenter.h"
#include "framework/analytics/EventTracker.h"
#include "framework/appbase/InSceneLoading.h"
#include "framework/popup/OpenPopup.h"
#include "framework/scene/SceneManager.h"
#include "master/gacha/GachaMaster.h"
#include "net/ApiClient.h"
#include "net/Merged.h"
#include "shared/api/IGachaService.h"
#include "shared/services/HomeRecords.h"
#include "ui/items/AskToPay.h"

#include <numeric>

using namespace Shared::Services;

namespace {

// Merges the server's reply to a draw into the player's data. Also disables deep links, so that no link from outside
// the game can open another screen before the player has seen what was drawn.
constexpr auto MergeReply = [](const GachaResponse& reply) {
    DeepLinkManager::SetEnabled(false);
    Shared::Objects::CardMap cards;
    for (const auto& card : reply.Cards)
        cards.insert_or_assign(card->Id, card);
    Player::UpdateCards(cards);
    Player::UpdateStocks(reply.Stocks);
    Player::UpdateDuplicateCards(reply.DuplicateCards);
};

void Track(const GachaDrawMaster* draw)
{
    const int cardCount = std::accumulate(draw->DrawAmounts.begin(), draw->DrawAmounts.end(), 0);
    if (cardCount == 1)
        EventTracker::SendEvent("GACHA_1");
    else if (cardCount == 10)
        EventTracker::SendEvent("GACHA_10");
}

// Opens the animation of a draw. The cards are already drawn, so if the animation cannot be opened, the results are
// opened instead.
Task<> ShowDrawAsync(std::shared_ptr<GachaDrawData> draw)
{
    // The pictures of ten cards take a while to load.
    const auto loading = InSceneLoading::ShowWithUsing();
    auto shown = co_await Outcome(SceneManager::LoadSceneAsync<GachaAnimationPresenter>(
        [draw](Ref<GachaAnimationPresenter> screen) { return screen->InitializeAsync(draw); }));
    if (shown) {
        // If this draw was started on the results screen of the previous draw, closing that screen may have enabled
        // deep links again.
        DeepLinkManager::SetEnabled(false);
        co_return;
    }
    Log::Report(shown.Error());
    shown = co_await Outcome(SceneManager::LoadSceneAsync<GachaResultPresenter>(
        [draw](Ref<GachaResultPresenter> screen) { return screen->InitializeAsync(draw); }));
    if (shown)
        co_return;
    DeepLinkManager::SetEnabled(true);
    shown.Rethrow();
}

std::string QuestionBefore(const GachaDrawMaster* draw, bool isSelectAudition, const StockMaster* stock, int amount)
{
    const std::string price = ConsumeStockPopupModel::AmountInText(stock, amount);
    if (isSelectAudition)
        return Format(CommonTextType::ConsumeItemsToSelectAuditionGacha, price, stock->Name);
    return Format(CommonTextType::ConsumeItemsToDrawGacha, price, stock->Name, draw->Gacha()->Name);
}

} // namespace

std::pair<const StockMaster*, int> GachaDrawHelper::GetStockConsumeData(const GachaDrawMaster* draw,
                                                                        bool isSelectAudition)
{
    if (isSelectAudition || draw->Gacha()->Type != GachaType::Audition)
        return {draw->Stock(), draw->StockAmount};
    return {StockMaster::Get(StockMaster::FreeDiamondId), 0};
}

std::vector<Refusal> GachaDrawHelper::Refusals()
{
    return {{ApiStatusCode::TermsNotValid, CommonTextType::PlayTermEnded},
            {ApiStatusCode::LimitExceed, "次數已經用完了。"}};
}

Task<ConsumeStockPopup::Result> GachaDrawHelper::ConfirmAsync(const GachaDrawMaster* draw, bool isSelectAudition,
                                                              int drawnCount)
{
    const auto [stock, amount] = GetStockConsumeData(draw, isSelectAudition);
    // With some tickets, the player can choose how many to use at once, up to `mostAtOnce`. If this is 0, the popup
    // does not offer the choice, for example when the player keeps a candidate of an audition.
    int mostAtOnce = isSelectAudition ? 0 : stock->ConsumeAmount;
    if (draw->DrawLimit > 0)
        mostAtOnce = std::min(mostAtOnce, (draw->DrawLimit - drawnCount) * amount);
    ConsumeStockPopupModel model(QuestionBefore(draw, isSelectAudition, stock, amount), stock, amount, "確認", {},
                                 mostAtOnce);
    model.IsFinal = isSelectAudition;
    return AskToPayAsync(model, {.Agree = isSelectAudition ? CommonTextType::Decision : CommonTextType::Draw});
}

Task<> GachaDrawHelper::ConfirmAndExecuteAsync(const GachaDrawMaster* draw, std::vector<int> rouletteIds,
                                               int drawnCount)
{
    // The tables may have been updated since the button was shown. The question must name the price that will be taken,
    // so read the row again.
    draw = GachaDrawMaster::GetOrDefault(draw->Id, draw);
    const ConsumeStockPopup::Result answer = co_await ConfirmAsync(draw, /*isSelectAudition*/ false, drawnCount);
    if (!answer.ok)
        co_return;
    const auto [stock, amount] = GetStockConsumeData(draw, /*isSelectAudition*/ false);
    const bool hasChoice = stock->ConsumeAmount > 0 && amount > 0;
    const int count = hasChoice ? answer.count : 1;
    const auto service = ApiClient::Create<IGachaService>();
    auto reply = co_await UnlessRefused(Merged(service.DrawGachaAsync(draw->Id, count), MergeReply), Refusals());
    if (!reply)
        co_return;
    Track(draw);
    // The badge of the gacha button counts each kind of free draw once, however often it can be made. So the badge goes
    // down only when this draw has reached its limit.
    if (draw->StockAmount == 0 && draw->DrawLimit > 0 && reply->LimitCount >= draw->DrawLimit)
        MenuButtonModule::CountDown(HomeNotificationType::FreeGacha);
    // The tables may have been updated during the server call. The results screen needs the newest row, because it
    // offers the same draw again and shows the price.
    const GachaDrawMaster* present = GachaDrawMaster::GetOrDefault(draw->Id, draw);
    const auto drawn = std::make_shared<GachaDrawData>(std::move(*reply), present, std::move(rouletteIds));
    if (hasChoice)
        drawn->PaidAmount = count;
    co_await ShowDrawAsync(drawn);
}

Task<> GachaDrawHelper::ConfirmSelectAuditionAndExecuteAsync(const GachaDrawMaster* draw, int sequence,
                                                             std::function<void()> onExecuted)
{
    draw = GachaDrawMaster::GetOrDefault(draw->Id, draw); // for the newest price, as in ConfirmAndExecuteAsync()
    if (!(co_await ConfirmAsync(draw, /*isSelectAudition*/ true)).ok)
        co_return;
    const auto service = ApiClient::Create<IGachaService>();
    const auto reply =
        co_await UnlessRefused(Merged(service.SelectAuditionAsync(draw->Id, sequence), MergeReply), Refusals());
    if (!reply)
        co_return;
    const OnExit restoreLinks([] { DeepLinkManager::SetEnabled(true); });
    if (onExecuted)
        onExecuted();
    co_await OpenPopupAsync<AuditionGachaSelectedResultPopUp>(reply->DrawCards, sequence);
    co_await GachaTopPresenter::BackAsync();
}
