#include "assets/sound/SoundExtensions.h"
#include "debug/gallery/ReportingPage.h"
#include "ui/buttons/HoldButton.h"

namespace {

class TouchButtonsPage : public ReportingPage {
    void OnStart() override
    {
        for (const Ref<Button>& button : GetNode()->FindAll<Button>()) {
            SoundExtensions::AddSE(button->OnClick).Add(this, [this, button] {
                Report(button->GetNode()->Name() + ": click");
            });
        }
        _item->OnHold().Subscribe(this, [this] { Report("item: hold"); });
        _less->OnHoldAccelerate().Subscribe(this, [this] { Count(-1); });
        _more->OnHoldAccelerate().Subscribe(this, [this] { Count(1); });
        Count(0);
    }

    void Count(int steps) { _countText->SetNumber(_count += steps); }

    Wired<HoldButton> _item{this, "_item"};
    Wired<HoldButton> _less{this, "_less"};
    Wired<HoldButton> _more{this, "_more"};
    Wired<Label> _countText{this, "_countText"};
    int _count = 0;
};

} // namespace

REGISTER_COMPONENT(TouchButtonsPage, ReportingPage);
