#include "live/start/LiveStartInfo.h"

#include "core/Random.h"
#include "master/events/EventAggregationMaster.h"
#include "master/music/ChartMaster.h"
#include "master/music/MusicMaster.h"
#include "shared/Player.h"
#include "shared/consts/Consts.h"
#include "shared/logic/RoomRules.h"
#include "shared/logic/SongListGenerator.h"

LiveStartInfo::LiveStartInfo(std::shared_ptr<LiveKind> kind)
    : Kind(std::move(kind)), BackSceneType(Kind->BackSceneType())
{
}

std::shared_ptr<LiveStartInfo> LiveStartInfo::CreateMock(bool isMedley)
{
    constexpr int MockChartId = 1100014;

    const auto info = std::make_shared<LiveStartInfo>();
    info->DeckId = 1;
    info->IsRehearsal = true;
    if (!isMedley) {
        info->Charts.push_back(std::make_shared<ChartModel>(ChartMaster::Get(MockChartId)));
        return info;
    }

    const auto candidates = ChartMaster::Where([](const ChartMaster* chart) {
        return chart->Difficulty == ChartDifficulty::Expert && !chart->Music()->IsLesson()
               && chart->Music()->IsValid(ChartSectionType::Middle);
    });
    SongListGenerator::Songs songs;
    while (songs.size() < Shared::Consts::LiveConsts::MedleyMusicCount)
        songs.push_back(candidates.at(Random::Shared().Int(0, static_cast<int>(candidates.size())))->Music());
    for (const MusicMaster* song : SongListGenerator::Generate(songs)) {
        const ChartMaster* chart = ChartMaster::Get(song->Id, ChartDifficulty::Expert);
        info->Charts.push_back(std::make_shared<ChartModel>(chart));
    }
    return info;
}

bool LiveStartInfo::IsLesson() const
{
    return Charts.at(0)->Master->Music()->IsLesson();
}

std::vector<const ChartMaster*> LiveStartInfo::ChartMasters() const
{
    std::vector<const ChartMaster*> masters;
    for (const auto& chart : Charts)
        masters.push_back(chart->Master);
    return masters;
}

std::vector<int> LiveStartInfo::ChartIds() const
{
    std::vector<int> ids;
    for (const auto& chart : Charts)
        ids.push_back(chart->Master->Id);
    return ids;
}

LiveStartInfo::Cards LiveStartInfo::GetMainCards() const
{
    return Player::Data->MainCardsOf(DeckId);
}

const EventMaster* LiveStartInfo::GetBonusEvent() const
{
    if (IsMulti)
        return Shared::Logic::BonusEventInRoom(LiveType, Kind->RaidBossMaster(), BackSceneAvailableTerm);
    const auto* aggregation = EventAggregationBaseMaster::GetOrDefault(EventAggregationId());
    return aggregation ? aggregation->Event() : nullptr;
}

Shared::Objects::Club& LiveStartInfo::Club()
{
    if (!_club)
        _club = Kind->GetClub();
    return *_club;
}

Shared::Services::LiveStartRequest LiveStartInfo::ToRequest() const
{
    Shared::Services::LiveStartRequest request{
        .ChartIds = ChartIds(),
        .VoltageUseCount = VoltageUseCount,
        .DeckId = DeckId,
        .BoostUseCount = BoostUseCount,
        .EventAggregationId = EventAggregationId(),
        .AssistStatus = AssistStatus,
    };
    Kind->Complete(request);
    return request;
}
