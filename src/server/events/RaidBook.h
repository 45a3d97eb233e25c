#pragma once

#include "server/events/EventPlaces.h"

struct RaidBossMaster;

namespace Server {

// One boss of a raid event in its present turn. All players and residents attack it together. When it is beaten, the
// next of its kind appears at once, with the next number.
class RaidBook {
public:
    RaidBook(Call& call, const RaidBossMaster* boss);

    // As the caller sees it.
    Shared::Services::RaidBossInfo Current() const { return InfoOf(_number); }
    // What the present one loses; never more than it has.
    int Attack(std::int64_t damage);
    // Those of its kind that the caller has attacked, the newest first.
    std::vector<Shared::Services::RaidBossInfo> Attacked() const;
    // Those that are beaten and that the caller has not heard of. Counts them as heard.
    std::vector<Shared::Services::RaidBossInfo> TellBeaten();
    int BeatenCount() const { return _number - 1; }

    // Puts what the caller's ranks among the attackers bring into the present box, once each boss is beaten or has
    // left. Also for former turns.
    static void PayAttackers(Call& call);

    std::vector<EventPlace> Places(int number) const;
    // The resident who brought a boss down to `hp`, and when; nobody while it stands above. True only until a player
    // attacks that boss again.
    std::optional<EventPlace> ResidentAt(int number, std::int64_t hp) const;

private:
    struct Term {
        Date Begin;
        Date End;           // when it was beaten or left, else now
        std::uint64_t Seed; // of what the residents do meanwhile
    };

    // Also for a former turn, of which the tables have forgotten the dates.
    RaidBook(Call& call, const RaidBossMaster* boss, Date turn, Date closes);

    void PayCaller();
    Term TermOf(int number) const;
    EventPlace AttacksOf(const Resident& resident, const Term& term) const;
    std::int64_t DamageByPlayers(int number) const;
    std::int64_t DamageByResidents(const Term& term) const;
    std::int64_t HpOf(int number) const;
    Date TimeAt(int number, std::int64_t hp) const;
    Shared::Services::RaidBossInfo InfoOf(int number) const;
    void BeatUntilNow();
    void Appear(Date at);
    void DoubtAppearance();

    Call& _call;
    const RaidBossMaster* _boss;
    Date _turn;
    Date _closes; // when its bosses leave
    bool _isFormerTurn = false;
    int _number = 0;
};

} // namespace Server
