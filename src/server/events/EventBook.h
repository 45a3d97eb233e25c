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

    // At the player's first visit in the present turn, grants the event items with which players begin. Returns false
    // if there is nothing to grant.
    bool GrantWelcomeItems(Ledger& ledger);

    // AddPoints() adds the points for a live to all rankings for which lives count. Add() adds points to one ranking.
    // KeepBest() stores the points in a ranking if they are the caller's best. All three also grant the rewards for the
    // points that the caller reaches.
    void AddPoints(int points, Ledger& ledger);
    void Add(const EventAggregationBaseMaster* aggregation, int points, Ledger& ledger);
    void KeepBest(const EventAggregationBaseMaster* aggregation, int points, Ledger& ledger);

    int Points() const;
    // Returns the caller's points and rank in each ranking in which the caller has points, by aggregation id and day.
    // Of a daily ranking, only the latest day is included.
    Ranks OwnRanks() const;
    // For each aggregation id, returns the points up to which the client has already shown the rewards, so that it
    // shows only the later ones. Then marks all rewards up to the player's present points as shown.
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
