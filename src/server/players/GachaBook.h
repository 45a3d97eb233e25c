#pragma once

#include "shared/services/GachaRecords.h"

struct GachaDrawMaster;
struct GachaMaster;

namespace Server {

class Call;

// A player's counters in all gachas.
struct GachaBook {
    // How often a way of drawing was used, and when last.
    struct Tally {
        int Count = 0;
        Date Latest;

        static const RecordTable<Tally>& Describe();
    };

    // Sets of cards that were shown, and of which one can be kept.
    struct Audition {
        int KeptCount = 0;
        std::vector<std::vector<int>> Candidates;
        Date Latest; // when one was kept last; unset where that was not noted

        static const RecordTable<Audition>& Describe();
    };

    OrderedMap<int, Tally> Draws;     // by draw id
    OrderedMap<int, int> BonusCounts; // by gacha id, like all that follow
    OrderedMap<int, int> SelectBonusCounts;
    OrderedMap<int, std::vector<int>> RouletteIds; // won since the first step
    OrderedMap<int, Audition> Auditions;
    OrderedMap<int, Date> FirstLogins;   // after the tutorial, of gachas that run for a while from then on
    OrderedMap<int, Date> DoubtedLogins; // see BeginningAt
    OrderedSet<int> HalfwayBonuses;      // those that have given the bonus on the way to the last one

    static GachaBook& Of(Call& call);

    // 0 again on each game day for what is limited by the day, and when the steps of a gacha or its term begin anew.
    int DrawnCount(const GachaDrawMaster* draw, Date now) const;
    int KeptCount(const GachaMaster* gacha) const;
    bool IsUsedUp(const GachaDrawMaster* draw, Date now) const;
    // False for a step while one before it is still to be taken.
    bool IsReached(const GachaDrawMaster* draw, Date now) const;
    void Count(const GachaDrawMaster* draw, int times, Date now);
    // Whether the player may draw from it now.
    bool IsRunning(const GachaMaster* gacha, Date now);
    // Whether it still has something for the player, today or tomorrow. Nobody is to be sent to one that has not.
    bool IsOffered(const GachaMaster* gacha, Date now);
    // Where they differ from those in the tables. For this player, what is not offered any more is over.
    OrderedMap<int, Date> OverrideEndDates(Date now);
    int FreeDrawCount(Date now);
    Shared::Services::GachaStatus Status(Date now);

    static const RecordTable<GachaBook>& Describe();

private:
    // Of those that run for a while from the end of a player's tutorial on.
    OrderedMap<int, Date> EndsSinceLogin(Date now);
    bool BeginsAnew(const GachaMaster* gacha, Date now) const;
};

} // namespace Server
