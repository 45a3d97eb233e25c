#pragma once

#include "shared/services/MissionRecords.h"

enum class GoalCondition;

namespace Server {

class Call;
struct Deed;
struct GoalLog;

// Counts the caller's deeds for the achievements, and grants the rewards of completed achievements.
class Achievements {
public:
    explicit Achievements(Call& call);

    // Counts the deed for all achievements. Tells the client which achievements the deed has completed.
    void Count(const Deed& deed);
    // Call it for a player who played before the server counted deeds. `deeds` are what the player's data still tells
    // about that time, such as cleared songs. These deeds count for all achievements, including those that a later
    // update adds.
    void Recall(const std::vector<Deed>& deeds);
    // Returns how much the caller has done of this kind, such as the number of cleared lives.
    int AmountOf(GoalCondition kind) const;

    int UnpaidCount() const;
    Shared::Services::MissionStatus Status() const;

    // Grants the rewards of all completed achievements, except for rewards that the player has already received. The
    // reply lists all achievements, the completed ones last. Hidden achievements are only listed if they are completed.
    Shared::Services::AchievementReceiveResponse Receive();

private:
    Call& _call;
    GoalLog& _log;
};

} // namespace Server
