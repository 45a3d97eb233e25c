#pragma once

#include "engine/canvas/Rect.h"
#include "engine/streams/Subject.h"
#include "engine/widgets/Toggle.h"

// A row that can be opened to show a body below it. The body is filled when the row is opened for the first time.
class ExpandableRow : public Component {
public:
    float ToggleDuration = 0.3f;

    Event<bool>& OnToggle() { return _toggle->OnChanged; }
    // Emitted when the row begins to open or close, with the height that it will have afterwards.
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
