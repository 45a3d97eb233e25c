#pragma once

#include "engine/tasks/Task.h"

// Keeps the game from halting while it waits for memory. The system is slow to provide new pages of memory, so the heap
// keeps what the game frees. On a machine without a graphics card, the pictures take up memory of the heap too. There,
// the heap also requests the memory for the next screen in advance.
namespace Engine::Heap {

// Makes the heap keep the memory that the game frees. Call this once when the program starts. Otherwise
// ReplenishAsync() and GiveBackExcess() do nothing.
void KeepFreed();
// Requests the memory for the next screen from the system in advance, on a worker thread. Call this when a screen has
// opened.
Task<> ReplenishAsync();
// Gives memory back to the system if the program holds too much. This halts the game for a moment, so call it when
// nothing moves on the screen.
void GiveBackExcess();

int ResidentMegabytes();

} // namespace Engine::Heap
