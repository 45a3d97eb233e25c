#pragma once

#include "engine/scene/Type.h"
#include "engine/tasks/Task.h"
#include "shared/helpers/CommonTextType.h"

class LiveStartInfo;

// The ways out of the results. Links from outside, which are off since before the live, work again after each,
// except in a private room.
namespace LiveResultExits {

CommonTextType LabelOfWayBack(Type backScene);

// To that screen if it is on the way back; else to the player's club if that is the one, or home.
Task<> ReturnAsync(Type backScene);
// The same for the screen that the live was started from, unless its boss has gone or it was another's booth.
Task<> GoBackAsync(std::shared_ptr<LiveStartInfo> start);
// The tutorial goes on first; after it, those who have played may have a story to tell.
Task<> GoHomeAsync(std::shared_ptr<LiveStartInfo> start);
// To the event that runs now.
Task<> GoToEventAsync();

} // namespace LiveResultExits
