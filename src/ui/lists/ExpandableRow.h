#pragma once

#include "engine/canvas/Rect.h"
#include "engine/streams/Subject.h"
#include "engine/widgets/Toggle.h"

// A row whose toggle unfolds a body below it. The body is filled when the row is first opened.
class ExpandableRow : public Component {
public:
    float ToggleDuration = 0.3f;

    Event<bool>& OnToggle() { return _toggle->OnChanged; }
    // The height that it is about to take, whenever it begins to open or close.
    const Stream<float>& OnSizeSet() const { return _onSizeSet; }

protected:
    void OnWake() final;
    virtual Task<> SetExpandDataAsync() = 0;

private:
    Task<> ToggleAsync(bool isOn);

    Wired<Toggle> _toggle{this, "_toggle"};
    Wired<Rect> _toggleIcon{this, "_toggleIcon"};
    Wired<Rect> _expandableMask{this, "_expandableMask"};
    Wired<Rect> _expandable{this, "_expandable"};
    bool _dataAlreadySet = false;
    Subject<float> _onSizeSet;
};
