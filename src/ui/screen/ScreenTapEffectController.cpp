#include "ui/screen/ScreenTapEffectController.h"

#include "engine/canvas/Rect.h"
#include "engine/input/Input.h"

REGISTER_COMPONENT(ScreenTapEffectController);

void ScreenTapEffectController::OnStart()
{
    constexpr int EffectsAtOnce = 5;
    _buffer.emplace(_tapEffect, EffectsAtOnce, _canvas->GetNode(), true);
}

void ScreenTapEffectController::Update()
{
    if (Disabled) {
        for (Node* effect : _canvas->GetNode()->ChildList())
            effect->SetActive(false);
    } else if (Pointer::Pressed()) {
        const Ref<Particles> effect = _buffer->Get();
        effect->GetRect()->SetPosition(ToLocal(*_canvas, Pointer::Position()));
        effect->SetActive(true);
    }
}
