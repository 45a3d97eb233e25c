#pragma once

#include "engine/tasks/Task.h"

// Keeps the heap from halting the game. Whenever the system provides a new page of memory, the thread that first
// touches the page has to wait. A game takes and frees many megabytes at a time, so the heap keeps freed memory instead
// of giving it back. On a machine without a graphics card, the heap also contains all pictures, so memory for the next
// screen is made ready in advance.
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
