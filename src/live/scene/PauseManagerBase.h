#pragma once

class SoundManager;

// What a live does when it is asked to pause. This one does nothing.
class PauseManagerBase : public std::enable_shared_from_this<PauseManagerBase> {
public:
    virtual ~PauseManagerBase() = default;

    // The player wants to start over.
    Event<> OnReset;
    Ref<::SoundManager> SoundManager;
    // The player has left the live.
    bool IsExit = false;

    virtual Task<> OnPauseAsync() { return {}; }
};
