#pragma once

#include "engine/streams/Event.h"
#include "engine/streams/Stream.h"
#include "engine/widgets/Selectable.h"

namespace Engine {

class ToggleGroup;

// A check box, switch, radio button or tab. It belongs to the group it was given, else to the nearest one above it.
class Toggle : public Selectable {
public:
    Event<bool> OnChanged;

    bool IsOn() const { return _isOn; }
    // Tells changes only. The group has its say: it switches the others off, and may keep this one on.
    void Set(bool isOn) { Change(isOn, true); }
    void SetSilently(bool isOn) { Change(isOn, false); }
    // The present state, then the changes that are told.
    Stream<bool> State();

    Ref<ToggleGroup> Group() const;
    // With null it belongs to none, whatever lies above it.
    void SetGroup(Ref<ToggleGroup> group);

    void OnPointerClick(const PointerEvent&) override { Flip(); }
    void OnSettingChanged(Field&) override { ShowState(); }

protected:
    void OnSubmitKey() override { Flip(); }
    void OnWake() override;

private:
    void Flip();
    void Change(bool isOn, bool tell);
    void Take(bool isOn);
    void ShowState();

    Setting<bool> _isOn{this, "on", false};
    Setting<bool> _isGrouped{this, "grouped", true};
    Wired<ToggleGroup> _group{this, "group", Optional};
    Wired<Node[]> _onLook{this, "onLook", Optional};
    Wired<Node[]> _offLook{this, "offLook", Optional};
    // Graphics that take one colour while it is on and another while it is off.
    Wired<Node[]> _inked{this, "inked", Optional};
    Setting<Color> _onInk{this, "onInk"};
    Setting<Color> _offInk{this, "offInk"};
};

} // namespace Engine
