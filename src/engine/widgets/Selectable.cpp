#include "engine/widgets/Selectable.h"

#include "core/Numbers.h"
#include "engine/app/Clock.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/Graphic.h"
#include "engine/scene/Node.h"
#include "engine/widgets/KeyFocus.h"

namespace Engine {

REGISTER_COMPONENT(Selectable, TouchArea);

void Selectable::SetInteractable(bool interactable)
{
    _interactable = interactable;
    if (IsActiveAndEnabled())
        ShowLook(false);
}

bool Selectable::IsInteractable() const
{
    return _interactable && CanvasGroup::IsInteractable(*GetNode());
}

WidgetLook Selectable::Look() const
{
    if (!IsInteractable())
        return WidgetLook::Disabled;
    if (IsPressed())
        return WidgetLook::Pressed;
    if (KeyFocus::Current().Get() == this)
        return WidgetLook::Selected;
    return _pointersOver > 0 ? WidgetLook::Highlighted : WidgetLook::Normal;
}

Color Selectable::ColorOf(WidgetLook look) const
{
    const std::array colors{&_normalColor, &_highlightedColor, &_pressedColor, &_selectedColor, &_disabledColor};
    return *colors.at(std::to_underlying(look));
}

void Selectable::SetTinted(std::vector<Ref<Graphic>> graphics)
{
    _tinted.clear();
    for (const Ref<Graphic>& graphic : graphics)
        _tinted.push_back(graphic->GetNode());
    ApplyFade();
}

void Selectable::OnPointerDown(const PointerEvent&)
{
    ++_fingersDown;
}

void Selectable::OnPointerUp(const PointerEvent&)
{
    _fingersDown = std::max(0, _fingersDown - 1);
}

void Selectable::OnPointerEnter(const PointerEvent&)
{
    ++_pointersOver;
}

void Selectable::OnPointerExit(const PointerEvent&)
{
    _pointersOver = std::max(0, _pointersOver - 1);
}

bool Selectable::OnKey(KeyStroke stroke)
{
    if ((stroke.key != Key::Enter && stroke.key != Key::Space) || stroke.isRepeat)
        return false;
    OnSubmitKey();
    return true;
}

void Selectable::OnActive()
{
    ShowLook(true);
}

void Selectable::OnInactive()
{
    _fingersDown = _pointersOver = 0;
}

void Selectable::UpdateLate()
{
    ShowLook(false);
    if (_fade < 1) {
        _fade = _fadeSeconds > 0 ? Clamp01(_fade + Clock::RealDelta() / _fadeSeconds) : 1;
        ApplyFade();
    }
}

void Selectable::ShowLook(bool instantly)
{
    const WidgetLook look = Look();
    if (look == _shownLook && !instantly)
        return;
    _shownLook = look;
    _formerTint = _tint;
    _formerFaceScale = _faceScale;
    _fade = instantly ? 1 : 0;
    SwitchLookNodes();
    ApplyFade();
}

void Selectable::SwitchLookNodes()
{
    const auto* shown = _shownLook == WidgetLook::Pressed    ? &_pressedLook
                        : _shownLook == WidgetLook::Disabled ? &_disabledLook
                                                             : &_normalLook;
    if (shown->empty())
        shown = &_normalLook;

    // A node may belong to several looks, so it is switched off only if the shown look does not contain it.
    for (const auto* look : {&_normalLook, &_pressedLook, &_disabledLook})
        for (const Ref<Node>& node : *look)
            if (node)
                node->SetActive(std::ranges::find(*shown, node) != shown->end());
}

void Selectable::ApplyFade()
{
    _tint = Lerp(_formerTint, ColorOf(_shownLook), _fade);
    for (const Ref<Node>& node : _tinted)
        if (const auto graphic = node ? node->Get<Graphic>() : nullptr)
            graphic->SetTint(_tint);

    const float scale = Lerp(_formerFaceScale, _shownLook == WidgetLook::Pressed ? *_pressedScale : 1, _fade);
    if (std::exchange(_faceScale, scale) != scale && _face)
        _face->GetRect()->SetScale(scale);
}

} // namespace Engine
