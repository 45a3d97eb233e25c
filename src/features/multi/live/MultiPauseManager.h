#pragma once

#include "engine/tasks/Task.h"
#include "live/scene/NormalPauseManager.h"

class MultiConnectionHolderModule;

// In a room nobody can pause. When the room is lost, it asks whether the player goes on alone, unless the
// song is over. Who does can pause as in any live.
class MultiPauseManager : public NormalPauseManager {
public:
    MultiPauseManager(std::shared_ptr<const LiveStartInfo> startInfo, Ref<MultiConnectionHolderModule> holder)
        : NormalPauseManager(std::move(startInfo)), _holder(holder)
    {
    }

    Task<> OnInterruptAsync();
    Task<> OnPauseAsync() override;

protected:
    // The others may still play in a private room, which lets nobody in then.
    Task<> LeaveAsync() override;

private:
    Ref<MultiConnectionHolderModule> _holder;
    bool _isAlone = false;
};
