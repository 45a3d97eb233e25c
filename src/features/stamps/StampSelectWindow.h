#pragma once

#include "ui/scrolling/SlidingWindow.h"

class StampSelectView;
struct StampMaster;

// The stamp picker. It closes after each choice, and by the back key.
class StampSelectWindow : public SlidingWindow {
public:
    void Initialize();
    void Toggle() override;
    const Stream<const StampMaster*>& OnSelected() const;

private:
    Wired<StampSelectView> _selectView{this, "_selectView"};
};
