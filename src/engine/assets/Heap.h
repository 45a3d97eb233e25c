#pragma once

#include "engine/tasks/Task.h"

// Keeps the game from halting while it waits for memory. The system is slow to provide new pages of memory, so the heap
// keeps what the game frees. On a machine without a graphics card, the heap also contains all pictures, so memory for
// the next screen is made ready in advance.
namespace Engine::Heap {

// Call this at the start of a game. Without it, the next two functions do nothing.
void KeepFreed();
// Makes memory ready for the next screen, on a worker thread. Call this when a screen has opened.
Task<> ReplenishAsync();
// Gives memory back to the system if the program holds too much. This halts the game for a moment, so call it when
// nothing moves on the screen.
void GiveBackExcess();

// How much of the machine's memory the program takes up.
int ResidentMegabytes();

} // namespace Engine::Heap
