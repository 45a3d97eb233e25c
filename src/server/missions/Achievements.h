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

    // Announces those that it completes.
    void Count(const Deed& deed);
    // Notes for achievements to come what was done before such notes were kept.
    void Recall(const std::vector<Deed>& deeds);
    // How much of it was done so far, as these notes tell.
    int AmountOf(GoalCondition kind) const;

    int UnpaidCount() const;
    Shared::Services::MissionStatus Status() const;

    // Pays what is due, and lists those that are open before those that are done. A hidden one shows once it is done.
    Shared::Services::AchievementReceiveResponse Receive();

private:
    Call& _call;
    GoalLog& _log;
};

} // namespace Server
