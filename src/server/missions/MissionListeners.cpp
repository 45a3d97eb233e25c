// Turns what the services report into the deeds that missions and achievements count.

#include "master/events/EventAggregationMaster.h"
#include "master/music/ChartMaster.h"
#include "master/music/MusicMaster.h"
#include "master/quests/QuestMaster.h"
#include "server/calls/Routes.h"
#include "server/lives/Play.h"
#include "server/missions/Achievements.h"
#include "server/missions/Deed.h"
#include "server/missions/GroupProgress.h"
#include "server/missions/Missions.h"
#include "server/players/QuestProgress.h"
#include "server/progress/Progress.h"
#include "shared/Player.h"

namespace Server {

using namespace Shared::Objects;

namespace {

void CountDeed(Call& call, const Deed& deed)
{
    for (GroupProgress& group : GroupProgress::OfOpenGroups(call))
        group.Count(deed);
    Achievements(call).Count(deed);
}

// Counts something that was done before today. It does not belong to the present day or week, so groups that are reset
// each day or week are left out.
void CountPastDeed(Call& call, const Deed& deed)
{
    for (GroupProgress& group : GroupProgress::OfOpenGroups(call))
        if (group.Master()->ResetType == DateSelectCategory::None)
            group.Count(deed);
    Achievements(call).Count(deed);
}

EventType TypeOfEvent(int eventId)
{
    const EventMaster* event = EventMaster::GetOrDefault(eventId);
    return event ? event->Type : EventType::None;
}

// Returns the deeds that a live counts as. A medley or a part of a song counts as a live, but not as a clear of the
// song. The lesson does not count at all.
std::vector<Deed> DeedsOfLive(const std::vector<const ChartMaster*>& charts, ChartSectionType section, ClearRank rank,
                              bool isAssisted)
{
    const ChartMaster* first = charts.front();
    const bool isMedley = charts.size() > 1;
    const bool isWholeSong = !isMedley && section == ChartSectionType::Full;
    if (!isMedley && first->Music()->IsLesson())
        return {};

    const bool isOfOneDifficulty =
        std::ranges::all_of(charts, [first](const auto* chart) { return chart->Difficulty == first->Difficulty; });
    std::vector<Deed> deeds;
    const auto add = [&](Condition kind) {
        deeds.push_back({.Kind = kind,
                         .Subject = first->MusicPrimaryKey,
                         .Difficulty = isOfOneDifficulty ? std::to_underlying(first->Difficulty) : 0,
                         .IsAssisted = isAssisted});
    };
    add(Condition::LivesPlayed);
    if (rank == ClearRank::NotClear)
        return deeds;
    add(Condition::LivesCleared);
    if (isMedley)
        add(Condition::MedleysCleared);
    if (isWholeSong)
        add(Condition::SongCleared);
    if (ClearRankExtensions::IsFullCombo(rank)) {
        add(Condition::FullCombos);
        if (isWholeSong)
            add(Condition::SongFullCombo);
    }
    return deeds;
}

void CountLive(Call& call, const Progress::LiveFinished& live)
{
    const bool isAssisted = live.Played.AssistStatus != 0;
    for (const Deed& deed : DeedsOfLive(live.Played.Charts(), live.Played.Section(), live.Clear, isAssisted)) {
        CountDeed(call, deed);
        if (deed.Kind == Condition::SongCleared && deed.Subject == ChallengeMusicId(call.Now()))
            CountDeed(call, {.Kind = Condition::ChallengeSongCleared, .IsAssisted = isAssisted});
    }
    const auto* aggregation = EventAggregationBaseMaster::GetOrDefault(live.Played.EventAggregationId);
    if (aggregation && TypeOfEvent(aggregation->EventPrimaryKey) == EventType::Raid)
        CountDeed(call, {.Kind = Condition::RaidLives, .Event = EventType::Raid});
}

void CountStanding(Call& call)
{
    for (const Deed& deed : Deed::PresentTotals())
        CountDeed(call, deed);
}

// Adds the clears of a chart to `deeds`. FullCombo and the ranks above it can only be reached without assists, so they
// prove one clear without assists. Nothing is known about the other clears, so they count as made with assists.
void AddClears(std::vector<Deed>& deeds, const ChartMaster* chart, const ClearInfo& results, int clearsInMedleys)
{
    const int clears = std::max(1, results.ClearCount - clearsInMedleys);
    const bool isByHand = results.ClearRank >= ClearRank::FullCombo;
    for (const bool isAssisted : {false, true})
        for (Deed deed : DeedsOfLive({chart}, ChartSectionType::Full, results.ClearRank, isAssisted)) {
            const bool isFullCombo = deed.Kind == Condition::FullCombos || deed.Kind == Condition::SongFullCombo;
            const int count = isFullCombo ? 1 : clears;
            deed.Amount = isAssisted ? count - isByHand : isByHand;
            deeds.push_back(deed);
        }
}

std::vector<Play> FinishedPlays(Call& call)
{
    std::vector<Play> plays;
    for (const auto& [stored] :
         call.Store().Select<Bytes>("SELECT play FROM plays WHERE user = ? AND finished IS NOT NULL", {call.UserId()}))
        plays.push_back(Deserialize<Play>(stored));
    return plays;
}

// The player's record counts a medley as a clear of each of its charts, but goals count it as one live. So this
// function adds each medley to `deeds` as one live. It returns how many clears the record has from medleys, by chart
// id, so that they are not counted again. Medleys that failed are counted too, because the stored plays do not tell
// whether they were cleared.
std::map<int, int> AddMedleys(Call& call, std::vector<Deed>& deeds)
{
    std::map<int, int> clears;
    for (const Play& play : FinishedPlays(call)) {
        if (play.ChartIds.size() < 2)
            continue;
        for (const int chartId : play.ChartIds)
            ++clears[chartId];
        deeds.push_back({.Kind = Condition::LivesPlayed, .IsAssisted = play.AssistStatus != 0});
        deeds.push_back({.Kind = Condition::LivesCleared, .IsAssisted = play.AssistStatus != 0});
        deeds.push_back({.Kind = Condition::MedleysCleared, .IsAssisted = play.AssistStatus != 0});
    }
    return clears;
}

std::vector<Deed> PastLives(Call& call)
{
    std::vector<Deed> deeds;
    std::map<int, int> clearsInMedleys = AddMedleys(call, deeds);
    for (const auto& [chartId, results] : Player::Data->ChartClearInfos)
        if (const ChartMaster* chart = ChartMaster::GetOrDefault(chartId);
            chart && results->ClearRank > ClearRank::NotClear)
            AddClears(deeds, chart, *results, clearsInMedleys[chartId]);
    return deeds;
}

// Fills the tallies of players who played before the server began to tally deeds. The player's record does not tell
// what was spent, drawn or exchanged, nor what was done in events. For such deeds, the tallies begin with the numbers
// that missions and achievements had already counted.
void RecallPast(Call& call)
{
    std::vector<Deed> deeds = PastLives(call);
    const auto& user = *Player::Data;
    Date firstCard = call.Now();
    for (const auto& [id, card] : user.Inventory.Cards) {
        firstCard = std::min(firstCard, card->AcquisitionDate);
        deeds.push_back({Condition::CardLevels, card->Level.Value - 1});
        deeds.push_back({Condition::SkillLevels, card->SkillLevel.Value - 1});
        deeds.push_back({Condition::LimitBreaks, card->LimitBreakCount});
    }
    for (const auto& [id, item] : user.Inventory.ClubItems)
        deeds.push_back({Condition::ClubItemsRaised, item->Level - 1});
    deeds.push_back(
        {Condition::EpisodesRead, static_cast<int>(std::ranges::count_if(user.Episodes, [](const Episode& episode) {
             return episode.Status == EpisodeStatus::ReadCompleted && episode.Category != EpisodeCategory::Tutorial;
         }))});
    for (const QuestMapMaster* map : QuestMapMaster::GetList())
        deeds.push_back({Condition::QuestBlocksCleared, QuestProgress(call).On(map).ClearedOrder});

    // `deeds` is what the player did before the server began to store deeds. It only counts for groups of missions that
    // had already begun on the player's first day, because later groups must not count what was done before their
    // start.
    for (GroupProgress& group : GroupProgress::OfOpenGroups(call))
        if (group.Master()->ResetType == DateSelectCategory::None && group.Master()->StartDate <= firstCard)
            group.Recall(deeds);
    Achievements(call).Recall(deeds);
}

// Adds lives on tours to the achievements' tally, because RecallPast() has missed some of them: the results of charts
// do not contain lives on tours, and the achievements had stopped counting at 99 lives. Failed lives are added too,
// because the stored plays do not tell whether the goal was reached.
void RecallTours(Call& call)
{
    constexpr int MostCounted = 99;
    Achievements achievements(call);
    int cleared = achievements.AmountOf(Condition::LivesCleared);
    if (cleared < MostCounted)
        return;

    int known = 0;
    for (const Deed& deed : PastLives(call))
        known += deed.Kind == Condition::LivesCleared ? deed.Amount : 0;
    // Normally, `cleared` already contains the lives on tours. Some are missing if `cleared` is 99, where the
    // achievements had stopped counting, or if the other records prove that the player has cleared more lives. Only in
    // these two cases are the lives on tours added.
    if (cleared == MostCounted || cleared < known + achievements.AmountOf(Condition::QuestBlocksCleared)) {
        known += static_cast<int>(std::ranges::count(FinishedPlays(call), PlayKind::Quest, &Play::Kind));
        cleared = std::max(cleared, known);
    }
    for (const Condition kind : {Condition::LivesCleared, Condition::LivesPlayed})
        achievements.Recall({{kind, cleared - achievements.AmountOf(kind)}});
}

// For the console command `veteran`, which makes up months of play. Counts enough deeds to complete the first steps of
// the missions and to begin the later ones. The rewards are left for the player to fetch.
void CountVeteransPast(Call& call)
{
    CountStanding(call);
    for (const auto& [chartId, results] : Player::Data->ChartClearInfos)
        for (const Deed& deed : DeedsOfLive({ChartMaster::Get(chartId)}, ChartSectionType::Full, results->ClearRank,
                                            /*isAssisted*/ false))
            CountPastDeed(call, deed);
    using enum Condition;
    for (const Condition kind :
         {CardLevels, SkillLevels, LimitBreaks, DecksSaved, ClubItemsRaised, EpisodesRead, CardsDrawn, DaysLoggedIn})
        CountPastDeed(call, {kind, 4});
}

template <class Report, class Translate> void CountAs(Routes& routes, Translate toDeed)
{
    routes.OnProgress<Report>([toDeed](Call& call, const Report& report) { CountDeed(call, toDeed(report)); });
}

template <class Report> void CountEach(Routes& routes, Condition kind, int Report::* amount = nullptr)
{
    CountAs<Report>(routes, [=](const Report& report) {
        Deed deed{kind, amount ? report.*amount : 1};
        if constexpr (requires { report.EventId; })
            deed.Event = TypeOfEvent(report.EventId);
        if constexpr (requires { report.Hand; })
            deed.Subject = report.Hand;
        return deed;
    });
}

const Service service([](Routes& routes) {
    using namespace Progress;
    routes.OnProgress<LiveFinished>(CountLive);
    CountEach<DayBegun>(routes, Condition::DaysLoggedIn);
    CountEach(routes, Condition::UserLevel, &UserLevelReached::Level);
    CountEach(routes, Condition::StaminaSpent, &StaminaSpent::Amount);
    CountEach<QuestBlockCleared>(routes, Condition::QuestBlocksCleared);
    routes.OnProgress<CardGained>([](Call& call, const CardGained&) { CountStanding(call); });
    CountEach(routes, Condition::CardsDrawn, &CardsDrawn::Count);
    CountEach(routes, Condition::CardLevels, &CardLevelsGained::Count);
    CountEach(routes, Condition::SkillLevels, &SkillLevelsGained::Count);
    CountEach<LimitBroken>(routes, Condition::LimitBreaks);
    CountEach<DeckSaved>(routes, Condition::DecksSaved);
    CountEach<ClubItemRaised>(routes, Condition::ClubItemsRaised);
    CountEach<EpisodeRead>(routes, Condition::EpisodesRead);
    CountEach(routes, Condition::Exchanges, &Exchanged::Count);
    CountAs<ActionTaken>(routes, [](const ActionTaken& action) {
        return Deed{Condition{std::to_underlying(Condition::FirstAction) + std::to_underlying(action.Target)}};
    });
    CountEach(routes, Condition::EventPoints, &EventPointsGained::Points);
    CountEach(routes, Condition::BingoLines, &BingoLinesCompleted::Count);
    CountEach<JackpotHit>(routes, Condition::Jackpots);
    CountEach<PokerHandMade>(routes, Condition::PokerHands);

    routes.AccountPart("level and cards count for missions", CountStanding);
    routes.AccountPart("the past counts for later missions", RecallPast);
    // Runs after RecallPast, because account parts run in the order of their names.
    routes.AccountPart("tours of the past count", RecallTours);
    routes.ForVeterans(CountVeteransPast);
});

} // namespace

} // namespace Server
