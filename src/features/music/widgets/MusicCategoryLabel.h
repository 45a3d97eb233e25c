#pragma once

#include "engine/text/Label.h"

enum class MusicCategory;

// The name of a song's category, in the category's colour.
class MusicCategoryLabel : public Component {
public:
    void Show(MusicCategory category);

private:
    Wired<Graphic> _frame{this, "_frame"};
    Wired<Label> _text{this, "_text"};
    Setting<std::vector<Color>> _colors{this, "_colors"}; // indexed by MusicCategory
};
