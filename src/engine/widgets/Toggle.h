#pragma once

#include "engine/streams/Event.h"
#include "engine/streams/Stream.h"
#include "engine/widgets/Selectable.h"

namespace Engine {

class ToggleGroup;

// A check box, switch, radio button or tab. It belongs to the ToggleGroup that the layout or SetGroup() gives it, else
// to the nearest one above it in the tree.
class Toggle : public Selectable {
public:
    Event<bool> OnChanged;

    bool IsOn() const { return _isOn; }
    // Raises OnChanged only if the state has changed. The toggle's group switches its other toggles off, and may refuse
    // to switch off the last one that is on.
    void Set(bool isOn) { Change(isOn, true); }
    void SetSilently(bool isOn) { Change(isOn, false); }
    // Emits the present state, and then each change for which OnChanged is raised.
    Stream<bool> State();

    Ref<ToggleGroup> Group() const;
    // With null, the toggle belongs to no group, even if there is one above it.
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
    // Graphics that have one colour while the toggle is on, and another while it is off.
    Wired<Node[]> _inked{this, "inked", Optional};
    Setting<Color> _onInk{this, "onInk"};
    Setting<Color> _offInk{this, "offInk"};
};

} // namespace Engine
