#pragma once

// Creates the DefaultInputBlocker and the AndroidBackKey, which stay until the program ends. Called before the first
// screen opens, and by tests that need them. A second call does nothing.
void StartInputGuards();
