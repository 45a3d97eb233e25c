#pragma once

#include "engine/audio/AudioPlayer.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"

class OptionSpinnerItem;
class PressTrigger;

// A line that falls in time with a test loop. The player shifts it until what is seen and what is heard agree.
class LatencyAdjustPopup : public QZVPopupContentBase {
public:
    // Of the loop, and of one fall.
    static constexpr float MeasureTime = 2;

    // Both in steps of 10 ms; nothing when the player cancels. It stores nothing.
    Task<std::optional<float>> ShowAsync(float currentLatency);

protected:
    void UpdateEarly() override;
    void OnDestroy() override;

private:
    using QZVPopupContentBase::ShowAsync;

    Task<> OpenAsync(float currentLatency);
    void MarkTap();

    Wired<OptionSpinnerItem> _latency{this, "_latency"};
    Wired<Rect> _note{this, "_note"};
    Wired<Rect> _tapPosition{this, "_tapPosition"};
    Wired<PressTrigger> _tapEventTrigger{this, "_tapEventTrigger"};
    std::optional<AudioPlayer> _player;
    Playback _playback;
    PopupAnswer<std::optional<float>> _answer{this};
};
