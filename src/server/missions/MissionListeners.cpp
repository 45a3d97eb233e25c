// Turns what the services report into the deeds that missions and achievements count.

#include "master/events/EventAggregationMaster.h"
#include "master/music/ChartMaster.h"
#include "master/music/MusicMaster.h"
#include "server/calls/Routes.h"
#include "server/lives/Play.h"
#include "server/missions/Achievements.h"
#include "server/missions/Deed.h"
#include "server/missions/GroupProgress.h"
#include "server/missions/Missions.h"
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

// For what was done before today: the groups that begin anew are left out.
void CountPastDeed(Call& call, const Deed& deed)
{
    for (GroupProgress& group : GroupProgress::OfOpenGroups(call))
        if (group.Master()->ResetType == DateSelectCategory::None)
            group.Count(deed);
    Achievements(call).Count(deed);
}

Deed CardsOwned()
{
    return {Condition::CardsOwned, static_cast<int>(Player::Data->Inventory.Cards.size())};
}

EventType TypeOfEvent(int eventId)
{
    const EventMaster* event = EventMaster::GetOrDefault(eventId);
    return event ? event->Type : EventType::None;
}

// A medley is a live, but no clear of any one song, and neither is a stretch of one. The lesson is nothing.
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
    CountDeed(call, {Condition::UserLevel, Player::Data->Profile->Level.Value});
    CountDeed(call, CardsOwned());
}

// Enough for the first steps to be done and the later ones begun. The rewards are left to be fetched.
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
    CountAs<CardGained>(routes, [](const CardGained&) { return CardsOwned(); });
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
    routes.ForVeterans(CountVeteransPast);
});

} // namespace

} // namespace Server
