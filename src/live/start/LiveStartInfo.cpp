#include "live/start/LiveStartInfo.h"

#include "core/Random.h"
#include "features/club/screen/ClubPresenter.h"
#include "features/medley/DJBoothModel.h"
#include "framework/scene/SceneManager.h"
#include "live/start/LiveStartTowerInfo.h"
#include "master/events/EventBonusMasters.h"
#include "master/events/EventMaster.h"
#include "master/events/RaidBossMaster.h"
#include "master/quests/QuestMaster.h"
#include "shared/Player.h"
#include "shared/consts/Consts.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/logic/SongListGenerator.h"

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

    SongListGenerator::Songs candidates;
    std::map<const MusicMaster*, const ChartMaster*> expertCharts;
    for (const ChartMaster* chart : ChartMaster::GetList()) {
        if (chart->Difficulty == ChartDifficulty::Expert && !chart->Music()->IsLesson()
            && chart->Music()->IsValid(ChartSectionType::Middle)) {
            candidates.push_back(chart->Music());
            expertCharts[chart->Music()] = chart;
        }
    }
    SongListGenerator::Songs songs;
    while (songs.size() < Shared::Consts::LiveConsts::MedleyMusicCount)
        songs.push_back(candidates.at(Random::Shared().Int(0, static_cast<int>(candidates.size()))));
    for (const MusicMaster* song : SongListGenerator::Generate(songs))
        info->Charts.push_back(std::make_shared<ChartModel>(expertCharts.at(song)));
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

int LiveStartInfo::EventAggregationId() const
{
    if (SetlistMaster && SetlistMaster->Aggregation())
        return SetlistMaster->Aggregation()->Id;
    return RaidBossMaster && RaidBossMaster->Aggregation() ? RaidBossMaster->Aggregation()->Id : 0;
}

const IParameterBonusMaster* LiveStartInfo::ParameterBonusMaster() const
{
    if (RaidBossMaster)
        return RaidBossMaster;
    return SetlistMaster;
}

Shared::Services::LiveStartRequest LiveStartInfo::ToRequest() const
{
    return {ChartIds(), VoltageUseCount, DeckId, BoostUseCount, EventAggregationId(), DJBoothData, AssistStatus};
}

Shared::Objects::Club& LiveStartInfo::Club()
{
    if (!_club)
        _club = IsQuest() ? QuestBlockMaster->GetClub() : Player::Data->GetClub();
    return *_club;
}

LiveStartInfo::MusicInfo LiveStartInfo::GetMusicInfo() const
{
    if (SetlistMaster)
        return {SetlistMaster->Name};
    if (DJBoothOwnerProfile)
        return {DJBoothData->Title, DJBoothOwnerProfile->Nickname};
    if (IsMedley())
        return {GetText(CommonTextType::MedleyLive)};
    const MusicMaster* music = Charts.at(0)->Master->Music();
    return {music->Name, music->GetAuthors(GetText(CommonTextType::SlashSymbol))};
}

LiveStartInfo::Cards LiveStartInfo::GetMainCards() const
{
    return Player::Data->MainCardsOf(DeckId);
}

int LiveStartInfo::GetDeckPower() const
{
    if (IsQuest())
        return QuestBlockMaster->DeckPower;
    if (IsTower())
        return TowerInfo->Parameters.Total;
    const Shared::Objects::Deck& deck = Player::Data->UserDecks.at(DeckId);
    return deck.GetParameterDetail(*Player::Data, GetBonusEvent(), ParameterBonusMaster()).Total;
}

// Battle rooms name no aggregation: they belong to the latest bingo event.
const EventMaster* LiveStartInfo::GetBonusEvent() const
{
    const auto* aggregation = EventAggregationBaseMaster::GetOrDefault(EventAggregationId());
    const EventMaster* event = aggregation ? aggregation->Event() : nullptr;
    if (event || LiveType != ::LiveType::SingleBattle)
        return event;
    for (const EventMaster* row : EventMaster::GetList()) {
        if (row->Type == EventType::Bingo)
            event = row;
    }
    return event;
}

PassiveSkillData LiveStartInfo::GetPassiveSkillData() const
{
    if (IsQuest())
        return PassiveSkillData();
    return PassiveSkillData(IsTower() ? TowerInfo->ValidCards() : GetMainCards());
}

LiveStartInfo& LiveStartInfo::SetDJBoothData(const DJBoothModel& model, std::string setTitle, bool isSharedSetList)
{
    DJBoothData = {.UserIdx = model.Profile->Id, .Title = std::move(setTitle)};
    DJBoothOwnerProfile = model.Profile;
    _club = model.Club;
    ClubCards = model.Cards;
    BackSceneType = Type::Named("ClubPresenter");
    IsSharedSetList = isSharedSetList;
    return *this;
}

bool LiveStartInfo::GoToOthersDjBoothOndemand() const
{
    if (!IsDirectOtherMedley)
        return false;
    // A club that was opened by a link has no hub below it.
    if (const Type hub = Type::Named("LiveModeSelectPresenter"); hub && SceneManager::ExistsInStack(hub))
        SceneManager::DropSceneStack([hub](Type type) { return type == hub; });
    ClubPresenter::VisitAsync(DJBoothData.value().UserIdx).Forget();
    return true;
}
