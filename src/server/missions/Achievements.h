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
    // Adds deeds from the time before the server kept a tally. Achievements that an update adds later then count these
    // deeds too.
    void Recall(const std::vector<Deed>& deeds);
    // Returns how many deeds of this kind have been tallied.
    int AmountOf(GoalCondition kind) const;

    int UnpaidCount() const;
    Shared::Services::MissionStatus Status() const;

    // Grants the rewards for completed achievements that were not fetched yet. The reply lists the open achievements
    // before the completed ones. A hidden achievement is listed only once it is completed.
    Shared::Services::AchievementReceiveResponse Receive();

private:
    Call& _call;
    GoalLog& _log;
};

} // namespace Server
