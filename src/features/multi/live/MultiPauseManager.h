#pragma once

#include "engine/tasks/Task.h"
#include "live/scene/NormalPauseManager.h"

class MultiConnectionHolderModule;

// Nobody can pause in a room. If the connection is lost before the song has ended, the player is asked whether to
// finish the live alone. After that, they can pause as in any other live.
class MultiPauseManager : public NormalPauseManager {
public:
    MultiPauseManager(std::shared_ptr<const LiveStartInfo> startInfo, Ref<MultiConnectionHolderModule> holder)
        : NormalPauseManager(std::move(startInfo)), _holder(holder)
    {
    }

    Task<> OnInterruptAsync();
    Task<> OnPauseAsync() override;

protected:
    // Leads the player out of the room, back to the choice of rooms. This is also done in a private room, because
    // nobody can enter it again while the other members are still playing there.
    Task<> LeaveAsync() override;

private:
    Ref<MultiConnectionHolderModule> _holder;
    bool _isAlone = false;
};
