#pragma once

#include "framework/scene/ModuleBase.h"

class MissionCompletedView;
enum class AchievementNotifyType;

// Marks a screen on which no notices of cleared missions appear, because they would cover what the player is watching,
// or because nobody is logged in. The notices wait for the next screen.
struct HoldsNoticesBackAttribute {};

// Shows a notice for each mission and achievement that has been cleared by a call to the server. The notices slide in
// over the current screen.
class MissionCompletedModule : public ModuleBase {
public:
    // Queues the notices, and shows those of type Default. The other types belong to mini-games, which show their
    // notices by NotifyRefType() once the player has seen the result. Ids that the tables do not have yet are skipped.
    static void Play(const std::vector<int>& missionIds, const std::vector<int>& achievementIds);

    // Shows the waiting notices of this type.
    static void NotifyRefType(AchievementNotifyType type) { PlayAsync(type).RunInBackground(); }
    static Task<> PlayAsync(AchievementNotifyType type);

private:
    Wired<MissionCompletedView> _view{this, "_view"};
};
