#pragma once

#include "shared/services/EventRecords.h"

struct EventAggregationBaseMaster;
struct EventMaster;
struct EventPointRewardMaster;

namespace Server {

class Call;
class Ledger;
struct EventPlace;

// What the caller has reached in the present turn of an event. Events come back, and each turn counts anew.
class EventBook {
public:
    using Ranks = decltype(Shared::Objects::EventDataBase::Ranks);

    EventBook(Call& call, const EventMaster* event) : _call(call), _event(event) {}

    // Whoever comes for the first time in a turn is given something to begin with. False when there is nothing to give.
    bool Welcome(Ledger& ledger);

    // For all that counts the event's points. Grants the rewards that they reach, here and in the following two.
    void AddPoints(int points, Ledger& ledger);
    void Add(const EventAggregationBaseMaster* aggregation, int points, Ledger& ledger);
    void KeepBest(const EventAggregationBaseMaster* aggregation, int points, Ledger& ledger);

    int Points() const;
    // Those in which the caller has a place; for a daily ranking, that of the latest day.
    Ranks OwnRanks() const;
    // By aggregation id: up to where the caller has heard of point rewards. Counts what there is now as heard.
    OrderedMap<int, int> TellRewards();

    OrderedMap<std::tuple<int, int>, Shared::Services::EventRankingInfo> Rankings() const;

    // Puts what the caller's points reach in a running turn and was never paid into their present box: the tables may
    // gain a reward below them.
    static void PayLateRewards(Call& call);
    // Puts the rewards of all rankings that are settled, also of former turns, into the caller's present box. Once.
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
    // Enters it as paid. False when it was.
    bool Enter(const EventPointRewardMaster* reward, int day) const;
    void Set(const EventAggregationBaseMaster* aggregation, int before, int after, Ledger& ledger);

    Call& _call;
    const EventMaster* _event;
};

} // namespace Server
