#include "features/djsimulator/DJButton.h"

#include "core/Numbers.h"
#include "engine/canvas/Rect.h"
#include "engine/motion/Tween.h"
#include "features/djsimulator/DJButtonConfig.h"
#include "features/djsimulator/DJSimulatorButtonManager.h"
#include "features/djsimulator/DJSimulatorCharacterManager.h"
#include "features/djsimulator/DJSimulatorSoundManager.h"

REGISTER_COMPONENT(DJButtonConfig);
REGISTER_COMPONENT(DJButton);

namespace {

constexpr float FadeSeconds = 0.1f;
constexpr Color Pressed{0.5f, 0.5f, 0.5f};

void FadeTo(Ref<Graphic> graphic, Color tint)
{
    const auto get = [graphic] { return graphic->Tint(); };
    const auto set = [graphic](Color color) { graphic->SetTint(color); };
    Animate(graphic.Get(), Animated::Value(get, set), tint, FadeSeconds);
}

} // namespace

void DJButton::SetData(Ref<DJButtonConfig> config)
{
    _config = config;
    const int type = std::to_underlying(config->Type());
    _text->SetText(*config->Name);
    _icon->SetPicture(_sprites->at(type));
    _icon->SetColor(_colors->at(type));
}

void DJButton::OnPointerDown(const PointerEvent& event)
{
    if (_buttonManager->IsSwapMode())
        return;
    FadeTo(_baseImage, Pressed);
    if (_config->Type() == DJButtonType::SE) {
        _soundManager->PlaySE(*_config->SEName, _config->SECategory);
        return _characterManager->PlayTap();
    }

    _soundManager->SetEffect(_config);
    _characterManager->PlayLong();
    const bool isFlexible = _config->Type() == DJButtonType::FlexibleEffect;
    _slider->SetActive(isFlexible);
    if (isFlexible) {
        _slider->SetWorldPosition(GetRect()->WorldPosition());
        SetStrength(event.position);
    }
}

void DJButton::OnDrag(const PointerEvent& event)
{
    if (!_buttonManager->IsSwapMode() && _soundManager->Effect() == _config
        && _config->Type() == DJButtonType::FlexibleEffect)
        SetStrength(event.position);
}

void DJButton::OnPointerUp(const PointerEvent&)
{
    FadeTo(_baseImage, Color::White);
    Release();
    if (_buttonManager->IsSwapMode())
        _onSelect.Emit();
}

// Sets the strength of the effect. The slider stands on the middle of the pad. The strength is 0 while the finger is at
// the lower end of the slider, and 1 at the upper end.
void DJButton::SetStrength(Vector2 screenPoint)
{
    const float strength = Clamp01(ToLocal(*GetRect(), screenPoint).y / _slider->Height());
    _config->EffectParameter = strength;
    _sliderHandle->SetAnchors({0.5f, strength}, {0.5f, strength});
}

// Ends the effect of this pad. If another pad has been pressed since, its effect goes on.
void DJButton::Release()
{
    if (!_config || !_soundManager || _soundManager->Effect() != _config)
        return;
    _soundManager->SetEffect(nullptr);
    _characterManager->StopLong();
    _slider->SetActive(false);
}
