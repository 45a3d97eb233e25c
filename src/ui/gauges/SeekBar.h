#pragma once

#include "engine/widgets/Slider.h"

// A slider that follows a playback, but leaves the handle to the player while he holds it.
class SeekBar : public Slider {
public:
    // Where the player has put the handle, by a drag, a tap or a key.
    Event<float> OnDragEnded;

    // For the playback's position.
    void SetValue(float value);

    void OnPointerDown(const PointerEvent& event) override;
    void OnPointerUp(const PointerEvent& event) override;
    bool OnKey(KeyStroke stroke) override;

protected:
    void OnInactive() override;

private:
    bool _isHold = false;
};
