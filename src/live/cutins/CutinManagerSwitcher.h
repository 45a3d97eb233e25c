#pragma once

#include "live/cutins/LiveCutinManagerBase.h"

// Holds the two kinds of cut-ins, the normal ones and those of the tower. A live uses only one of them.
class CutinManagerSwitcher : public Component {
public:
    // Selects the kind that this live uses, and destroys the other.
    void Prepare(bool isTower);
    Ref<LiveCutinManagerBase> Current() const { return _current; }

private:
    Wired<LiveCutinManagerBase> _normal{this, "_normal"};
    Wired<LiveCutinManagerBase> _tower{this, "_tower"};
    Ref<LiveCutinManagerBase> _current;
};
