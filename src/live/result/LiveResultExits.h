#pragma once

#include "engine/scene/Type.h"
#include "engine/tasks/Task.h"
#include "shared/helpers/CommonTextType.h"

class LiveStartInfo;

// The ways out of the results. Links from outside have been disabled since before the live. Each of these ways enables
// them again, except the one back to a private room.
namespace LiveResultExits {

CommonTextType LabelOfWayBack(Type backScene);

// Goes back to `backScene` if it is on the back stack. If it is not, opens the player's club when `backScene` is the
// club, and home otherwise.
Task<> ReturnAsync(Type backScene);
// Goes back to the screen that the live was started from. If that is a private room whose raid boss has gone meanwhile,
// goes to the choice of bosses. If the live was started in another player's club, visits that club.
Task<> GoBackAsync(std::shared_ptr<LiveStartInfo> start);
// Goes home. In the tutorial, its next step comes first. Otherwise a short story may play on the way: see
// AfterLiveStory.
Task<> GoHomeAsync(std::shared_ptr<LiveStartInfo> start);
// Goes to the page of the event that is running now. When there is none, says so and goes home.
Task<> GoToEventAsync();

} // namespace LiveResultExits
