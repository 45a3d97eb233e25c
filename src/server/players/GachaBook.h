#pragma once

#include "shared/services/GachaRecords.h"

struct GachaDrawMaster;
struct GachaMaster;

namespace Server {

class Call;

// A player's counters in all gachas.
struct GachaBook {
    // How often the player has used one of a gacha's draws since the draw's limit was last reset, and the date of the
    // latest use. Only stored for draws with a limit.
    struct Tally {
        int Count = 0;
        Date Latest;

        static const RecordTable<Tally>& Describe();
    };

    // The state of an audition. This kind of gacha shows several sets of cards, of which the player keeps one.
    struct Audition {
        int KeptCount = 0;
        std::vector<std::vector<int>> Candidates;
        Date Latest; // when the player last kept a set; unset if never, and in older records

        static const RecordTable<Audition>& Describe();
    };

    OrderedMap<int, Tally> Draws; // by draw id
    // By gacha id: how far the gauges for bonus cards and for the select bonus are filled. Each drawn card adds 1.
    OrderedMap<int, int> BonusCounts;
    OrderedMap<int, int> SelectBonusCounts;
    // By gacha id: the roulette effects that the player has won and not used up yet.
    OrderedMap<int, std::vector<int>> RouletteIds;
    OrderedMap<int, Audition> Auditions; // by gacha id
    // By gacha id: the date of the player's first login after the tutorial and after the gacha has begun. Only for
    // gachas that run for a limited time after this login.
    OrderedMap<int, Date> FirstLogins;
    // By gacha id. If the date in FirstLogins lies in the future, this is the date on which that was noticed. Otherwise
    // it is unset. See CorrectedBeginning().
    OrderedMap<int, Date> DoubtedLogins;
    // The ids of the gachas that have given their halfway bonus. When a gacha's gauge is full, its id is removed, so
    // that the gacha can give the bonus again.
    OrderedSet<int> HalfwayBonuses;

    static GachaBook& Of(Call& call);

    // Returns how many uses of the draw count towards its limit. The count begins at 0 again on each game day if the
    // limit is a daily one, and when the gacha's steps or its term begin anew.
    int DrawnCount(const GachaDrawMaster* draw, Date now) const;
    int KeptCount(const GachaMaster* gacha) const;
    bool IsUsedUp(const GachaDrawMaster* draw, Date now) const;
    // Whether the player can take this draw yet. In a step-up gacha, all earlier steps must be taken first.
    bool IsReached(const GachaDrawMaster* draw, Date now) const;
    void Count(const GachaDrawMaster* draw, int times, Date now);
    // Whether the gacha is open to this player now, even if nothing is left to draw.
    bool IsRunning(const GachaMaster* gacha, Date now);
    // Whether the gacha is open to this player and has a draw left. Draws with a daily limit always count as left. If
    // the result is false, no link or notice should lead to the gacha.
    bool IsOffered(const GachaMaster* gacha, Date now);
    // The end dates that differ for this player from those in the tables. A gacha that is no longer offered gets an end
    // date in the past, so that the client treats it as ended.
    OrderedMap<int, Date> OverrideEndDates(Date now);
    int FreeDrawCount(Date now);
    Shared::Services::GachaStatus Status(Date now);

    static const RecordTable<GachaBook>& Describe();

private:
    // The end dates of the gachas that run for a limited time from the player's first login after the tutorial.
    OrderedMap<int, Date> EndsSinceLogin(Date now);
    bool BeginsAnew(const GachaMaster* gacha, Date now) const;
};

} // namespace Server
