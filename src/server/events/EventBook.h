#pragma once

#include "shared/services/EventRecords.h"

struct EventAggregationBaseMaster;
struct EventMaster;
struct EventPointRewardMaster;

namespace Server {

class Call;
class Ledger;
struct EventPlace;

// The caller's points, ranks and rewards in the present turn of an event. Events come back, and each turn begins
// without points.
class EventBook {
public:
    using Ranks = decltype(Shared::Objects::EventDataBase::Ranks);

    EventBook(Call& call, const EventMaster* event) : _call(call), _event(event) {}

    // At the player's first visit in this turn, grants the items that the event gives to begin with. Returns false if
    // there is nothing to grant.
    bool GrantWelcomeItems(Ledger& ledger);

    // AddPoints() adds the points for a live to all rankings for which lives count. Add() adds points to one ranking.
    // KeepBest() stores the points in a ranking if they are the caller's best. All three also grant the rewards for the
    // points that the caller reaches.
    void AddPoints(int points, Ledger& ledger);
    void Add(const EventAggregationBaseMaster* aggregation, int points, Ledger& ledger);
    void KeepBest(const EventAggregationBaseMaster* aggregation, int points, Ledger& ledger);

    int Points() const;
    // Returns the rankings in which the caller has points, by aggregation id and day. A daily ranking is only included
    // for its latest day.
    Ranks OwnRanks() const;
    // Returns how many points the player had when the client last showed rewards, by aggregation id. With these
    // numbers, the client shows only the rewards that were reached since. Also stores the present points as shown, so
    // only call this for a reply.
    OrderedMap<int, int> TakeShownPoints();

    OrderedMap<std::tuple<int, int>, Shared::Services::EventRankingInfo> Rankings() const;

    // Pays the caller's missing rewards for points in running events, by putting them into the present box. Rewards are
    // missing when an update of the tables has added a reward for points that the caller already had.
    static void PayLateRewards(Call& call);
    // Puts the caller's rewards for ranks into the present box, once for each ranking whose results are out. This
    // includes the rankings of former turns.
    static void PayRankings(Call& call);

private:
    struct Term {
        Date Start, Close, Results;
    };

    static Term TermOf(const EventAggregationBaseMaster* aggregation, int day);
    static std::vector<EventPlace> PlacesOf(Call& call, int aggregationId, Date turn, int day, const Term& term);
    int Today(const EventAggregationBaseMaster* aggregation) const;
    std::vector<const EventAggregationBaseMaster*> Begun() const;
    int PointsIn(int aggregationId, int day) const;
    // Stores that the reward is paid. Returns false if it was paid already.
    bool Enter(const EventPointRewardMaster* reward, int day) const;
    void Set(const EventAggregationBaseMaster* aggregation, int before, int after, Ledger& ledger);

    Call& _call;
    const EventMaster* _event;
};

} // namespace Server
