#pragma once

class SoundManager;

// Defines what happens when a live is to be paused. This base class does nothing.
class PauseManagerBase : public std::enable_shared_from_this<PauseManagerBase> {
public:
    virtual ~PauseManagerBase() = default;

    // Invoked when the player wants to start the live over.
    Event<> OnReset;
    Ref<::SoundManager> SoundManager;
    // Set when the player has quit the live.
    bool IsExit = false;

    virtual Task<> OnPauseAsync() { return {}; }
};
