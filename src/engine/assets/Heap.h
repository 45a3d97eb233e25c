#pragma once

#include "engine/tasks/Task.h"

// What a game takes from its heap comes and goes by the megabyte, and each page that is fresh from the system halts
// whoever first touches it. So the heap keeps what is freed, and where the processor draws, which puts all pictures
// there, it has enough ready for the next screen.
namespace Engine::Heap {

// At the start of a game. Without it the next two do nothing.
void KeepFreed();
// When a screen has opened, for the one that comes after it. The work is a worker's.
Task<> ReplenishAsync();
// When nothing moves that must not halt.
void GiveBackExcess();

// The memory that the program takes from the machine.
int ResidentMegabytes();

} // namespace Engine::Heap
