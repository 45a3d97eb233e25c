#pragma once

#include "engine/tasks/Task.h"
#include "shared/streaminghub/IMultiLiveHub.h"

struct ChartMaster;
class MultiConnectionHolderModule;

// A room with three made-up members, for the starters of its screens. It tells of them as a real one does.
namespace MadeUpRoom {

void Create(MultiConnectionHolderModule& holder);
// They have picked a song each, the last by leaving it to the others.
Shared::StreamingHub::MultiLivePushes::MusicInfos CreateRouletteMock(MultiConnectionHolderModule& holder);
// They finish a second later.
Task<> StartResultMockAsync(Ref<MultiConnectionHolderModule> holder, std::vector<const ChartMaster*> charts);

} // namespace MadeUpRoom
