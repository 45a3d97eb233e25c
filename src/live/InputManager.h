#pragma once

#include "engine/scene/Component.h"

// Where the player's slider stands during a live, and whether it is held.
class InputManager : public Component {
public:
    static constexpr float MiddleLane = 3;
    static constexpr float LaneWidth = 2.08616f;

    bool IsHoldingSlider() const { return _isHoldingSlider; }
    // In units of the world.
    float SliderObjectPositionX() const { return (_sliderLanePosition - MiddleLane) * LaneWidth; }

    void HoldSliderAt(float lanePosition);
    // It stays where it is.
    void ReleaseSlider() { _isHoldingSlider = false; }

private:
    float _sliderLanePosition = MiddleLane;
    bool _isHoldingSlider = false;
};
