#pragma once

#include "shared/services/MissionRecords.h"

enum class GoalCondition;

namespace Server {

class Call;
struct Deed;
struct GoalLog;

// The caller's achievements.
class Achievements {
public:
    explicit Achievements(Call& call);

    // Counts the deed for all achievements, and announces to the client those that it completes.
    void Count(const Deed& deed);
    // Counts deeds from the time before deeds were stored, so that they count for achievements that are added later.
    void Recall(const std::vector<Deed>& deeds);
    // Returns how much of this the player has done so far, as far as deeds were stored.
    int AmountOf(GoalCondition kind) const;

    int UnpaidCount() const;
    Shared::Services::MissionStatus Status() const;

    // Grants the rewards that are due. The reply lists the open achievements before the completed ones. A hidden
    // achievement is listed only once it is completed.
    Shared::Services::AchievementReceiveResponse Receive();

private:
    Call& _call;
    GoalLog& _log;
};

} // namespace Server
