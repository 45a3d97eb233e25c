#pragma once

#include "engine/tasks/Task.h"

class MultiConnectionHolderModule;
struct LiveResultData;

// A room with three made-up members, for the starters of its screens. It tells of them as a real one does.
namespace MadeUpRoom {

void Create(MultiConnectionHolderModule& holder);
// They have picked a song each.
void CreateRouletteMock(MultiConnectionHolderModule& holder);
// They play those charts with the player, and keep still. It stays open until the live has ended.
void CreateLiveMock(MultiConnectionHolderModule& holder, const std::vector<int>& chartIds);
// They have played that live with the player. It ends after a second.
Task<> StartResultMockAsync(Ref<MultiConnectionHolderModule> holder, std::shared_ptr<LiveResultData> result);

} // namespace MadeUpRoom
