#pragma once

class GlobalInitializer {
public:
    // Call this once, before the first scene is loaded. Slow preparations continue after it has returned.
    static void Initialize();
};
