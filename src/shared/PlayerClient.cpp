#include "shared/Player.h"

#include "engine/services/EventAttribution.h"
#include "features/shop/SubscriptionIAPManager.h"
#include "live/ChartModel.h"
#include "master/music/ChartMaster.h"
#include "net/ApiClient.h"
#include "shared/api/IUserService.h"
#include "shared/consts/Consts.h"

using namespace Shared::Objects;
using namespace Shared::Services;

Task<> Player::InitializeAsync()
{
    std::shared_ptr<UserResponse> user = co_await ApiClient::Create<IUserService>().GetFullUserInfoAsync();
    if (!user || !user->Profile)
        throw std::runtime_error("The server sent no player");

    // One object for both, so that the profile shows what happens to the card.
    if (std::shared_ptr<Card>& shown = user->Profile->ProfileCard; shown && user->Inventory.Cards.contains(shown->Id))
        shown = user->Inventory.Cards.at(shown->Id);
    LiveSE::AddDefaultSEToEmptyLiveSEs(user->LiveSEs);

    Data = std::move(user);
    EventAttribution::Get().SetSessionParameter("user_id", std::to_string(Data->Profile->Id));
}

Task<> Player::UpdateLivePassExpireAtAsync()
{
    LivePassExpireAt = co_await SubscriptionIAPManager::GetExpireAtAsync(Shared::Consts::PurchaseConsts::LivePassId);
}

std::map<ChartDifficulty, std::shared_ptr<ChartModel>> Player::GetAllDifficultyChartModels(int musicId)
{
    std::map<ChartDifficulty, std::shared_ptr<ChartModel>> models;
    for (const ChartMaster* chart : ChartMaster::GetList()) {
        if (chart->MusicPrimaryKey != musicId)
            continue;
        const std::shared_ptr<ClearInfo>* results = Data->ChartClearInfos.Find(chart->Id);
        if (!models.emplace(chart->Difficulty, std::make_shared<ChartModel>(chart, results ? *results : nullptr))
                 .second)
            throw std::runtime_error(fmt::format("Song {} has two {} charts", musicId, EnumName(chart->Difficulty)));
    }
    return models;
}
