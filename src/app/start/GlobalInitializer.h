#pragma once

// Makes the program ready for its first screen.
class GlobalInitializer {
public:
    // Once per run, before the first scene is loaded. It waits for nothing.
    static void Initialize();
};
