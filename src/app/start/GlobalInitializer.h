#pragma once

// Prepares the program for its first screen.
class GlobalInitializer {
public:
    // Call this once, before the first scene is loaded. It does not wait for anything.
    static void Initialize();
};
