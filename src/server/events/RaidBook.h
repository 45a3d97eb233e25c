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
    // Attacks the present boss. Returns how much HP it has lost, which is never more than it had.
    int Attack(std::int64_t damage);
    // Returns the bosses of this kind that the caller has attacked, the newest first.
    std::vector<Shared::Services::RaidBossInfo> Attacked() const;
    // Returns the beaten bosses that the caller has attacked but was not told of yet. From then on, they count as told.
    std::vector<Shared::Services::RaidBossInfo> TellBeaten();
    int BeatenCount() const { return _number - 1; }

    // Pays the caller's rewards for the attacks on bosses that are beaten or have left, also in former turns. The
    // rewards depend on the caller's rank among the attackers, and are put into the present box.
    static void PayAttackers(Call& call);

    std::vector<EventPlace> Places(int number) const;
    // Returns the resident who has brought the boss down to `hp`, and when. Empty while the boss has more HP. Once a
    // player has attacked the boss again, this function finds another resident. So store the result before that.
    std::optional<EventPlace> ResidentAt(int number, std::int64_t hp) const;

private:
    struct Term {
        Date Begin;
        Date End;           // when the boss was beaten or left; now, if it is still there
        std::uint64_t Seed; // decides what the residents do in this time
    };

    // `closes` is needed for a former turn, because the tables have only the dates of the present one.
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
