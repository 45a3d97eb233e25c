#pragma once

#include "engine/canvas/LineGroup.h"
#include "framework/popup/elements/BaseElement.h"

class HorizontalLayoutElement : public Orvel::Popup::BaseElement {
public:
    Ref<Row> LayoutGroup() const { return _layoutGroup; }

private:
    Wired<Row> _layoutGroup{this, "_layoutGroup"};
};
