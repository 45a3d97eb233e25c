#pragma once

#include "framework/scene/ModuleBase.h"

class MissionCompletedView;
enum class AchievementNotifyType;

// The mark of a screen where notices would cover what the player is watching, or where nobody is logged in. They wait
// for the next screen.
struct HoldsNoticesBackAttribute {};

// Slides in a notice for each mission and achievement that a call has cleared, wherever the player is.
class MissionCompletedModule : public ModuleBase {
public:
    // Queues the notices and shows the ordinary ones. Those of a mini-game wait until it has revealed its result.
    // An id that is newer than the tables is passed over.
    static void Play(const std::vector<int>& missionIds, const std::vector<int>& achievementIds);

    // Shows the waiting notices of that type.
    static void NotifyRefType(AchievementNotifyType type) { PlayAsync(type).RunInBackground(); }
    static Task<> PlayAsync(AchievementNotifyType type);

private:
    Wired<MissionCompletedView> _view{this, "_view"};
};
