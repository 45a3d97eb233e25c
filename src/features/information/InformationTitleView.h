#pragma once

#include "engine/text/Label.h"
#include "shared/objects/Information.h"

// Shows the title of a notice, with its category and date above.
class InformationTitleView : public Component {
public:
    void SetData(const Shared::Objects::Information& information);

private:
    Wired<Label> _titleText{this, "_titleText"};
    Wired<Label> _categoryText{this, "_categoryText"};
    Wired<Label> _dateText{this, "_dateText", Optional};
};
