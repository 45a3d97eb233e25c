#pragma once

#include "live/cutins/LiveCutinManagerBase.h"

// A live has one of two kinds of cut-in.
class CutinManagerSwitcher : public Component {
public:
    // Destroys the other one.
    void Prepare(bool isTower);
    Ref<LiveCutinManagerBase> Current() const { return _current; }

private:
    Wired<LiveCutinManagerBase> _normal{this, "_normal"};
    Wired<LiveCutinManagerBase> _tower{this, "_tower"};
    Ref<LiveCutinManagerBase> _current;
};
