#pragma once

// Puts the input blocker above everything and lets the back key be heard, for the rest of the program.
// The program calls it before the first screen, and so do tests that need them. A second call does nothing.
void StartInputGuards();
