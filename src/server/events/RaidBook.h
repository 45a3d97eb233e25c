#pragma once

#include "server/events/EventPlaces.h"

struct RaidBossMaster;

namespace Server {

// The bosses of one kind in the present turn of a raid event. All players and residents attack the same boss together.
// When it is beaten, the next boss of its kind appears at once, with the next number.
class RaidBook {
public:
    RaidBook(Call& call, const RaidBossMaster* boss);

    // Returns the boss that can be attacked now, with the caller's rank among its attackers.
    Shared::Services::RaidBossInfo Current() const { return InfoOf(_number); }
    // Attacks the present boss. Returns how many HP the attack has taken, which is less than `damage` if the boss had
    // fewer HP left.
    int Attack(std::int64_t damage);
    // Returns the bosses of this kind that the caller has attacked, the newest first.
    std::vector<Shared::Services::RaidBossInfo> Attacked() const;
    // Returns the beaten bosses that the caller has attacked. Later calls leave these bosses out, so that the player is
    // told of each boss only once.
    std::vector<Shared::Services::RaidBossInfo> TellBeaten();
    int BeatenCount() const { return _number - 1; }

    // Pays the caller's rewards for the attacks on bosses that are beaten or have disappeared, also in former turns.
    // The rewards depend on the caller's rank among the attackers, and are put into the present box.
    static void PayAttackers(Call& call);

    std::vector<EventPlace> Places(int number) const;
    // Returns the resident whose attack brought the boss down to `hp`, and when. Empty if the boss still has more HP.
    // Store the result before a player attacks again: the function only looks at the time since the latest attack of a
    // player, so it cannot find earlier attacks of residents.
    std::optional<EventPlace> ResidentAt(int number, std::int64_t hp) const;

private:
    struct Term {
        Date Begin;
        Date End;           // when the boss was beaten or disappeared; the present time while it is there
        std::uint64_t Seed; // decides what the residents do between Begin and End
    };

    // `closes` is the date when the bosses of the turn disappear. The tables have this date only for the present turn.
    RaidBook(Call& call, const RaidBossMaster* boss, Date turn, Date closes);

    void PayCaller();
    Term TermOf(int number) const;
    static EventPlace AttacksOf(const Resident& resident, const Term& term);
    std::int64_t DamageByPlayers(int number) const;
    std::int64_t DamageByResidents(const Term& term) const;
    std::int64_t HpOf(int number) const;
    Date TimeAt(int number, std::int64_t hp) const;
    Shared::Services::RaidBossInfo InfoOf(int number) const;
    void StoreBeatenByResidents();
    void Appear(Date at);
    void CorrectAppearance();

    Call& _call;
    const RaidBossMaster* _boss;
    Date _turn;
    Date _closes; // the time at which the event's bosses disappear
    int _number = 0;
};

} // namespace Server
