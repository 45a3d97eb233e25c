#pragma once

#include "engine/tasks/Task.h"

// Keeps the program's heap from halting the game. A game takes and frees many megabytes at a time, and a page of memory
// that the system has just provided halts the thread that first touches it. So the heap keeps what is freed. Where the
// processor draws instead of a graphics card, all pictures are in the heap too, so memory for the next screen is made
// ready in advance.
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
