#include "features/quests/QuestRecovery.h"

#include "app/links/GoHome.h"
#include "master/items/StockMaster.h"
#include "master/quests/QuestMaster.h"
#include "net/ApiClient.h"
#include "net/Merged.h"
#include "net/UnlessRefused.h"
#include "shared/api/IQuestService.h"
#include "ui/items/AskToPay.h"

using Shared::Services::ApiStatusCode;

namespace {

Task<bool> ConfirmAsync(const StockMaster* stock, int amount)
{
    const std::string price = ConsumeStockPopupModel::AmountInText(stock, amount) + stock->Name;
    const std::string text = Format(CommonTextType::ConsumeStocksToRecoverQuestPlayCountConfirm, price, 1);
    const ConsumeStockPopupModel question(text, stock, amount);
    co_return (co_await AskToPayAsync(question, {.Agree = CommonTextType::Recover})).ok;
}

} // namespace

Task<QuestRecovery> RecoverQuestPlayAsync(const QuestMapMaster* map)
{
    const StockMaster* stock = StockMaster::GetOrDefault(map->RecoveryStockId);
    if (!stock || !co_await ConfirmAsync(stock, map->RecoveryStockAmount))
        co_return QuestRecovery::Declined;

    const auto call = ApiClient::Create<Shared::Services::IQuestService>().RecoveryAsync(map->Id);
    const auto reply = co_await Outcome(Merged(call, [](const auto& stocks) { Player::UpdateStocks(stocks); }));
    if (reply)
        co_return QuestRecovery::Bought;
    const RpcError* refusal = reply.As<RpcError>();
    const bool isNotNeeded = refusal && refusal->Is(ApiStatusCode::LimitExceed);
    // The player is led home only if the call itself has not shown an error message yet. After such a message, the
    // player is either on the way to the title, or may try again on this screen.
    const bool leavesForHome = refusal && !refusal->WasTold() && !isNotNeeded;
    co_await ExplainRefusalAsync(
        TaskOutcome<>(reply.Error()),
        {{ApiStatusCode::LimitExceed, Format(CommonTextType::AlreadyRecoveredQuestPlayCount, stock->Name)}});
    if (leavesForHome)
        GoHomeAsync().Forget();
    co_return isNotNeeded ? QuestRecovery::NotNeeded : QuestRecovery::Declined;
}
