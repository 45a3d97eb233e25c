#pragma once

#include "engine/tasks/Task.h"
#include "features/voltage/VoltageRecoveryChoices.h"

struct EventMaster;

// Functions that bring the player into a room. They are free functions, because a coroutine of the screen from which
// the player comes would end when that screen is left.
namespace MultiRoomSelectHelper {

// Joins a room, after the player has answered the necessary questions, such as whether to pay the price of a battle.
Task<> ConfirmJoinAsync(bool isBattle, int roomId, const EventMaster* eventMaster,
                        std::function<Task<VoltageRecoveryChoices>()> showVoltageRecoveryPopup);
Task<> JoinAsync(int roomId, const EventMaster* eventMaster);

// Disables deep links while the player enters a room. They stay disabled in the room, because they would lead out of
// it. If entering fails for any reason, they are enabled again.
Task<> WithoutLinksAsync(Task<> entering);

} // namespace MultiRoomSelectHelper
