#pragma once

#include "engine/scene/Type.h"
#include "engine/tasks/Task.h"
#include "shared/helpers/CommonTextType.h"

class LiveStartInfo;

// The ways out of the results. Links from outside are disabled during a live and its results. Each way out enables them
// again, except the way back to a private room.
namespace LiveResultExits {

CommonTextType LabelOfWayBack(Type backScene);

// Goes back to the screen `backScene`, if it is on the back stack and can be opened again. Otherwise opens the club if
// `backScene` is the club, and home if it is any other screen.
Task<> ReturnAsync(Type backScene);
// Goes back to the screen from which the live was started. There are two exceptions: if that screen is a private room
// and its raid boss is no longer available, goes to the choice of bosses; if the player has played another player's set
// list without visiting their club first, visits that club.
Task<> GoBackAsync(std::shared_ptr<LiveStartInfo> start);
// Goes home. In the tutorial, the next step of the tutorial comes first. Otherwise a short story may play on the way,
// see AfterLiveStory.
Task<> GoHomeAsync(std::shared_ptr<LiveStartInfo> start);
// Goes to the page of the current event. When there is none, tells the player so and goes home.
Task<> GoToEventAsync();

} // namespace LiveResultExits
