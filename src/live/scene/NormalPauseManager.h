#pragma once

#include "live/scene/PauseManagerBase.h"
#include "live/start/LiveStartInfo.h"

class SimplePopup;

// Stops the live and asks how it is to go on.
class NormalPauseManager : public PauseManagerBase {
public:
    enum class Retry { Hidden, Offered };

    explicit NormalPauseManager(std::shared_ptr<const LiveStartInfo> startInfo, Retry retry = Retry::Hidden)
        : _startInfo(std::move(startInfo)), _retry(retry)
    {
    }

    // Does nothing unless the music is running; a training can also be paused when it has ended.
    Task<> OnPauseAsync() override;

protected:
    // The buttons of a box lie where the thumbs play.
    static constexpr float SecondsToStopPlaying = 0.8f;

    // Once the player has given up.
    virtual Task<> LeaveAsync();

private:
    Task<> ShowMenuAsync();
    void Resume();
    Task<> RetryAsync();
    Task<> RetireAsync();
    void CloseMenu();

    std::shared_ptr<const LiveStartInfo> _startInfo;
    Retry _retry;
    bool _isPaused = false;
    Ref<SimplePopup> _menu;
};
