#include "live/input/TouchView.h"

#include "engine/canvas/Rect.h"
#include "engine/graphics/world/Sprite.h"

#include <numbers>

REGISTER_COMPONENT(TouchView);

void TouchView::Set(const Touch& touch)
{
    constexpr Vector2 WorldSize{19.2f, 10.8f};
    SetActive(true);
    _pointer->SetColor(_colors->at(std::to_underlying(touch.phase)));
    GetRect()->SetWorldPosition({(touch.position.x - 0.5f) * WorldSize.x, (touch.position.y - 0.5f) * WorldSize.y, 0});

    const auto [x, y] = touch.movement;
    _arrow->SetTurn(std::atan2(y, x) * 180 / std::numbers::pi_v<float> + 90);
    _arrow->SetScale({2, x * x + y * y, 1});
}
