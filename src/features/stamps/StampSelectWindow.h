#pragma once

#include "ui/scrolling/SlidingWindow.h"

class StampSelectView;
struct StampMaster;

// The window of the stamp picker. Closes when a stamp has been picked, or when the back key is pressed.
class StampSelectWindow : public SlidingWindow {
public:
    void Initialize();
    void Toggle() override;
    const Stream<const StampMaster*>& OnSelected() const;

private:
    Wired<StampSelectView> _selectView{this, "_selectView"};
};
