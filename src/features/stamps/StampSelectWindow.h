#pragma once

#include "ui/scrolling/SlidingWindow.h"

class StampSelectView;
struct StampMaster;

// The stamp picker. It closes after each choice.
class StampSelectWindow : public SlidingWindow {
public:
    void Initialize();
    const Stream<const StampMaster*>& OnSelected() const;

private:
    Wired<StampSelectView> _selectView{this, "_selectView"};
};
