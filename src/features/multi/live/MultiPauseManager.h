#pragma once

#include "engine/tasks/Task.h"
#include "live/scene/PauseManagerBase.h"

class MultiConnectionHolderModule;

// In a room nobody can pause. When the room is lost, it asks whether the player goes on alone, unless the
// song is over.
class MultiPauseManager : public PauseManagerBase {
public:
    explicit MultiPauseManager(Ref<MultiConnectionHolderModule> holder) : _holder(holder) {}

    Task<> OnInterruptAsync();

private:
    Ref<MultiConnectionHolderModule> _holder;
};
