#include "features/quests/QuestRecovery.h"

#include "app/links/CustomHrefCommand.h"
#include "framework/appbase/Popup.h"
#include "framework/popup/OpenPopup.h"
#include "master/items/StockMaster.h"
#include "master/quests/QuestMaster.h"
#include "net/ApiClient.h"
#include "net/Merged.h"
#include "shared/api/IQuestService.h"
#include "ui/items/ConsumeStockPopup.h"
#include "ui/items/ShortageStockPopup.h"

using Shared::Services::ApiStatusCode;

namespace {

Task<bool> ConfirmAsync(const StockMaster* stock, int amount)
{
    if (!stock)
        co_return false;
    if (stock->GetStockNumOnConsume() < amount) {
        if (co_await ShortageStockPopup::ShowAsync(stock, amount, /*isMultiLiveNow=*/false))
            CustomHrefCommand::Execute("scene:DiamondShop");
        co_return false;
    }
    const std::string price = ConsumeStockPopupModel::AmountInText(stock, amount) + stock->Name;
    const std::string text = Format(CommonTextType::ConsumeStocksToRecoverQuestPlayCountConfirm, price, 1);
    const auto answer = co_await OpenPopupAsync<ConsumeStockPopup>(
        ConsumeStockPopupModel(text, stock, amount), CommonTextType::Cancel, GetText(CommonTextType::Recover));
    co_return answer.ok;
}

} // namespace

Task<QuestRecovery> RecoverQuestPlayAsync(const QuestMapMaster* map)
{
    const StockMaster* stock = StockMaster::GetOrDefault(map->RecoveryStockId);
    if (!co_await ConfirmAsync(stock, map->RecoveryStockAmount))
        co_return QuestRecovery::Declined;

    const auto call = ApiClient::Create<Shared::Services::IQuestService>().RecoveryAsync(map->Id);
    const auto reply = co_await Outcome(Merged(call, [](const auto& stocks) { Player::UpdateStocks(stocks); }));
    if (reply)
        co_return QuestRecovery::Bought;
    const RpcError* refusal = reply.As<RpcError>();
    if (!refusal)
        reply.Rethrow();
    if (refusal->Is(ApiStatusCode::LimitExceed)) {
        co_await Popup("確認").ShowOkPopupAsync(Format(CommonTextType::AlreadyRecoveredQuestPlayCount, stock->Name));
        co_return QuestRecovery::NotNeeded;
    }
    co_await Popup("確認").ShowApiErrorPopupAsync(refusal->Status());
    CustomHrefCommand::Execute("scene:Home");
    co_return QuestRecovery::Declined;
}
