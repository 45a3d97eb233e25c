#pragma once

#include "engine/audio/AudioPlayer.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"

class OptionSpinnerItem;
class PressTrigger;

// Lets the player measure how late the sound comes. A line falls in time with a looped test sound, and the player
// shifts the line until it matches what they hear.
class LatencyAdjustPopup : public QZVPopupContentBase {
public:
    // In seconds: how long a bar of the test sound is, and how long the line takes to fall.
    static constexpr float MeasureTime = 2;

    // Returns the delay that the player has set, or nothing when the player cancels. `currentLatency` and the result
    // are in units of 10 ms. Nothing is stored here.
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
