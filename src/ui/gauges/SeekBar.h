#pragma once

#include "engine/widgets/Slider.h"

// A slider that shows the position of a playback. While the player holds the handle, the handle does not move with the
// playback.
class SeekBar : public Slider {
public:
    // Raised with the new position after the player has dragged the handle, tapped the bar or pressed a key.
    Event<float> OnDragEnded;

    // Shows the position of the playback. Ignored while the player holds the handle.
    void SetValue(float value);

    void OnPointerDown(const PointerEvent& event) override;
    void OnPointerUp(const PointerEvent& event) override;
    bool OnKey(KeyStroke stroke) override;

protected:
    void OnInactive() override;

private:
    bool _isHold = false;
};
