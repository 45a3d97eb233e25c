#pragma once

#include "engine/scene/Node.h"

// Shows one step of a series, for example of a card's stacking. Which nodes are active depends on whether the step is
// before the current step, is the current step, is the next step, or comes later.
class DiffObjectContainer : public Component {
public:
    // `diff` is the number of this step minus the number of the current step.
    void Render(int diff);

private:
    Wired<Node[]> _beforeObjects{this, "_beforeObjects", Optional};
    Wired<Node[]> _currentObjects{this, "_currentObjects", Optional};
    Wired<Node[]> _notCurrentObjects{this, "_notCurrentObjects", Optional};
    Wired<Node[]> _nextObjects{this, "_nextObjects", Optional};
    Wired<Node[]> _afterObjects{this, "_afterObjects", Optional};
    Wired<Node[]> _nextOrAfterObjects{this, "_nextOrAfterObjects", Optional};
    Wired<Node[]> _currentOrLaterObjects{this, "_currentOrLaterObjects", Optional};
};
