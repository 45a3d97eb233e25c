#pragma once

#include "engine/scene/Node.h"

// Shows groups of nodes by how a step lies to the present one: behind it, on it, next, or further ahead.
class DiffObjectContainer : public Component {
public:
    // `diff` is the step less the present one.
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
