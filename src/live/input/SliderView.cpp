#include "live/input/SliderView.h"

#include "core/Numbers.h"
#include "engine/app/Clock.h"
#include "engine/canvas/Rect.h"

REGISTER_COMPONENT(SliderView);

namespace {

constexpr float FadesPerSecond = 5;
constexpr float RestingLaneWidth = 0.25f;
constexpr float HeldLaneWidth = 1.14f;
constexpr float FlatLaneHeight = 5;
constexpr float FlashLaneHeight = 200;
constexpr std::size_t LitSprites = 2;

void SetLocalX(Ref<Transform> transform, float x)
{
    Vector3 position = transform->LocalPosition();
    position.x = x;
    transform->SetLocalPosition(position);
}

} // namespace

void SliderView::Update()
{
    const Ref<Transform> lane = _lane->GetTransform();
    SetLocalX(GetTransform(), _inputManager->SliderObjectPositionX());
    SetLocalX(lane, _inputManager->SliderObjectPositionX());

    const bool isHeld = _inputManager->IsHoldingSlider();
    _alpha = std::clamp(_alpha + Clock::Delta() * (isHeld ? FadesPerSecond : -FadesPerSecond), 0.f, 1.f);

    // Whenever a finger takes or releases the slider, the slider's lane flashes: it becomes much longer for a moment.
    lane->SetScale({Lerp(RestingLaneWidth, HeldLaneWidth, _alpha),
                    Lerp(FlatLaneHeight, FlashLaneHeight, std::min(_alpha, 1 - _alpha)), lane->Scale().z});
    _lane->SetColor(Lerp(*_normalLaneColor, *_holdingLaneColor, _alpha));

    for (std::size_t index = 0; index < std::min(LitSprites, _sliderPinks.size()); ++index)
        _sliderPinks[index]->SetColor(_sliderPinks[0]->GetColor().WithAlpha(_alpha));
    _sliderParticle->SetEmitting(isHeld);
}
