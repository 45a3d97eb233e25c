#pragma once

#include "engine/canvas/Rect.h"
#include "engine/widgets/Toggle.h"

// A row whose toggle unfolds a body below it. The body is filled when the row is first opened.
class ExpandableRow : public Component {
public:
    float ToggleDuration = 0.3f;

protected:
    void OnWake() override;
    virtual Task<> SetExpandDataAsync() = 0;

private:
    Task<> ToggleAsync(bool isOn);

    Wired<Toggle> _toggle{this, "_toggle"};
    Wired<Rect> _toggleIcon{this, "_toggleIcon"};
    Wired<Rect> _expandableMask{this, "_expandableMask"};
    Wired<Rect> _expandable{this, "_expandable"};
    bool _dataAlreadySet = false;
};
