#include "live/InputManager.h"

REGISTER_COMPONENT(InputManager);

void InputManager::HoldSliderAt(float lanePosition)
{
    _sliderLanePosition = lanePosition;
    _isHoldingSlider = true;
}
