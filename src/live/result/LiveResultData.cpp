#include "live/result/LiveResultData.h"

#include "app/header/MenuButtonModule.h"
#include "app/links/GoHome.h"
#include "app/tutorial/TutorialManager.h"
#include "features/events/common/EventEndedPopup.h"
#include "features/medley/DJBoothLive.h"
#include "features/music/prepare/LiveDeckSelectSaveData.h"
#include "framework/scene/SceneManager.h"
#include "live/rules/LiveModel.h"
#include "live/start/LiveStartInfo.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/EventMaster.h"
#include "master/music/ChartMaster.h"
#include "shared/Player.h"
#include "shared/services/HomeRecords.h"

class ClubPresenter;

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

void NoteFormerResults(LiveResultData& data)
{
    const ChartMaster* chart = data.LiveModel->FirstChart()->Master;
    if (const auto best = Player::FindClearInfo(chart->Id); best && !data.IsMedley())
        data.PrevClearRank = best->ClearRank;
    data.PrevMusicRating = Player::GetMusicHighScoreRating(chart->MusicPrimaryKey);
    data.PrevTotalRating = Player::Data->Profile->HighScoreRating.value_or(0);
    // The charts still hold the best results that the player had when the screen before the live was opened. These may
    // be out of date, so they are replaced here.
    for (const auto& each : data.LiveModel->Charts()) {
        const auto best = Player::FindClearInfo(each->Master->Id);
        each->ClearInfo = best ? best : std::make_shared<ClearInfo>();
    }
}

// Stores the server's reply in Player::Data. The player's best results are replaced by new objects. The charts of this
// live keep the old objects, so that the result pages can compare the old results with the new ones.
void MergeFinish(const LiveResult& result, int firstChartId)
{
    Player::UpdateVoltage(result.Voltage);
    if (result.HighScoreRating > 0)
        Player::Data->Profile->HighScoreRating = result.HighScoreRating;
    Player::UpdateInventory(result.Inventory);
    TutorialManager::UpdatePhase(TutorialPhase::FinishLive);

    if (result.ClearInfo)
        Player::Data->ChartClearInfos.insert_or_assign(firstChartId, result.ClearInfo);
    for (const auto& [chartId, count] : result.ClearCounts) {
        const auto former = Player::FindClearInfo(chartId);
        const auto counted = std::make_shared<ClearInfo>(former ? *former : ClearInfo());
        counted->ClearCount = count;
        Player::Data->ChartClearInfos.insert_or_assign(chartId, counted);
    }
}

} // namespace

Task<std::shared_ptr<LiveResultData>> LiveResultData::CreateAsync(std::shared_ptr<::LiveStartInfo> liveStartInfo,
                                                                  std::shared_ptr<::LiveModel> liveModel,
                                                                  std::shared_ptr<MultiScoreData> multiScore,
                                                                  Shared::Services::LiveFinishRequest request)
{
    if (liveModel->LogId == 0)
        co_return CreateMock();

    auto reply = co_await Outcome(liveStartInfo->Kind->FinishAsync(request));
    if (IsEventOver(reply)) {
        co_await ExplainRefusalAsync(reply, {{ApiStatusCode::TermsNotValid, CommonTextType::EventEnded}});
        GoHomeAsync().Forget();
    }
    reply.Rethrow();
    // On each day of an event, the menu has a mark until the player has played a live. The player has just played one,
    // so the mark is removed.
    MenuButtonModule::UpdateNotification(HomeNotificationType::Event, 0);

    const auto data = std::make_shared<LiveResultData>(LiveResultData{
        .LiveStartInfo = std::move(liveStartInfo),
        .LiveModel = std::move(liveModel),
        .LiveFinishRequest = std::move(request),
        .LiveResult = std::move(*reply),
        .MultiScore = std::move(multiScore),
    });
    if (const auto* aggregation = EventAggregationBaseMaster::GetOrDefault(data->LiveResult.EventAggregationId))
        data->StockUseMaster = aggregation->GetStockUseMaster();
    // Leaves out events that are missing in this device's tables, because their pages would have nothing to show.
    std::erase_if(data->LiveResult.EventData,
                  [](const auto& each) { return !EventMaster::GetOrDefault(each.EventId); });
    NoteFormerResults(*data);
    MergeFinish(data->LiveResult, data->LiveModel->FirstChart()->Master->Id);
    co_return data;
}

std::shared_ptr<LiveResultData> LiveResultData::CreateFromDJSimulator(Shared::Services::LiveResult result,
                                                                      bool isRehearsal)
{
    const auto start = std::make_shared<::LiveStartInfo>();
    start->BackSceneType = Type::Of<ClubPresenter>();
    start->IsRehearsal = isRehearsal;
    start->DeckId = LiveDeckSelectSaveData::Load().DeckId;
    return std::make_shared<LiveResultData>(LiveResultData{
        .LiveStartInfo = start, .LiveModel = std::make_shared<::LiveModel>(), .LiveResult = std::move(result)});
}

bool LiveResultData::IsMedley() const
{
    return LiveModel->Charts().size() > 1;
}

bool LiveResultData::IsMyDJBoothMedley() const
{
    const auto booth = LiveStartInfo->As<DJBoothLive>();
    return booth && booth->DJBoothData.UserIdx == Player::Data->Profile->Id;
}
