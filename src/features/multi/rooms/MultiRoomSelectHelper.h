#pragma once

#include "engine/tasks/Task.h"
#include "features/voltage/VoltageRecoveryChoices.h"

struct EventMaster;

// The way into a room. Free functions, since the screen that the player comes from goes on it.
namespace MultiRoomSelectHelper {

// Asks what must be asked first, and then matches.
Task<> ConfirmJoinAsync(bool isBattle, int roomId, const EventMaster* eventMaster,
                        std::function<Task<VoltageRecoveryChoices>()> showVoltageRecoveryPopup);
Task<> JoinAsync(int roomId, const EventMaster* eventMaster);

// No link may lead out of a room. Links work again when getting in has failed, for whatever reason.
Task<> WithoutLinksAsync(Task<> entering);

} // namespace MultiRoomSelectHelper
