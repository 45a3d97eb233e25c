#pragma once

// Prepares the program for its first screen.
class GlobalInitializer {
public:
    // Call this once per run, before the first scene is loaded. It does not wait for anything.
    static void Initialize();
};
