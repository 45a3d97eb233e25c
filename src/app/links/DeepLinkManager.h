#pragma once

// Decides whether a link that has reached the program may open its screen now.
class DeepLinkManager {
public:
    // One flag and no counter. It is off until a screen turns it on, and while a flow must not be interrupted.
    static bool Enabled() { return _enabled; }
    static void SetEnabled(bool enabled) { _enabled = enabled; }

private:
    static inline bool _enabled = false;
};
