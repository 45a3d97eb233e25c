#pragma once

#include "live/scene/PauseManagerBase.h"
#include "live/start/LiveStartInfo.h"

class SimplePopup;

// Pauses the live, and opens a menu to continue, retry or quit.
class NormalPauseManager : public PauseManagerBase {
public:
    enum class Retry { Hidden, Offered };

    explicit NormalPauseManager(std::shared_ptr<const LiveStartInfo> startInfo, Retry retry = Retry::Hidden)
        : _startInfo(std::move(startInfo)), _retry(retry)
    {
    }

    // Does nothing before the music starts, while it is wound back, or after it has ended. There is one exception: when
    // the player practises a chart (LiveStartInfo::IsTraining), the live can still be paused after the music has ended.
    Task<> OnPauseAsync() override;

protected:
    // When a popup opens, the input is blocked for this time, because the popup's buttons appear where the player's
    // thumbs are still tapping.
    static constexpr float SecondsToStopPlaying = 0.8f;

    // Opens another screen after the player has quit the live.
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
