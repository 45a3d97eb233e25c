#include "engine/widgets/Toggle.h"

#include "engine/graphics/Graphic.h"
#include "engine/scene/Node.h"
#include "engine/widgets/ToggleGroup.h"

namespace Engine {

REGISTER_COMPONENT(Toggle, Selectable);

Stream<bool> Toggle::State()
{
    return Stream<bool>(Detail::MakeDerivedSource([toggle = Ref(this)](Ref<Owner> scope, auto emit) {
        if (!toggle)
            return;
        toggle->OnChanged.Add(scope.Get(), [emit](bool isOn) { emit(&isOn); });
        const bool present = toggle->IsOn();
        emit(&present);
    }));
}

Ref<ToggleGroup> Toggle::Group() const
{
    if (!_isGrouped)
        return nullptr;
    return _group ? Ref<ToggleGroup>(_group) : GetNode()->FindAbove<ToggleGroup>();
}

void Toggle::SetGroup(Ref<ToggleGroup> group)
{
    _group = group;
    _isGrouped = static_cast<bool>(group);
    if (group)
        group->Join(this);
}

void Toggle::OnWake()
{
    if (_group)
        _group->Join(this);
    ShowState();
}

void Toggle::Flip()
{
    if (IsActiveAndEnabled() && IsInteractable())
        Set(!_isOn);
}

void Toggle::Change(bool isOn, bool tell)
{
    if (isOn == _isOn)
        return;

    std::vector<Ref<Toggle>> othersOn;
    if (const auto group = Group(); group && group->IsEnabled()) {
        othersOn = group->TogglesOn();
        std::erase(othersOn, Ref(this));
        if (!isOn && othersOn.empty() && !group->AllowsNone())
            return;
    }

    // The new toggle is switched on before the old one is switched off, so that no listener ever sees the group without
    // a choice.
    const Ref self(this);
    Take(isOn);
    if (isOn)
        for (const Ref<Toggle>& other : othersOn)
            if (other)
                other->Change(false, tell);
    if (tell && self && _isOn == isOn)
        OnChanged.Invoke(isOn);
}

void Toggle::Take(bool isOn)
{
    _isOn = isOn;
    ShowState();
}

void Toggle::ShowState()
{
    for (const Ref<Node>& node : _onLook)
        node->SetActive(_isOn);
    for (const Ref<Node>& node : _offLook)
        node->SetActive(!_isOn);
    for (const Ref<Node>& node : _inked)
        node->Get<Graphic>()->SetColor(_isOn ? _onInk : _offInk);
}

} // namespace Engine
