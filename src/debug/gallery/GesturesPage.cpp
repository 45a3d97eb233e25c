#include "debug/gallery/ReportingPage.h"
#include "engine/widgets/Button.h"
#include "ui/gestures/SwipeDetector.h"
#include "ui/gestures/ZoomDetector.h"

namespace {

class GesturesPage : public ReportingPage {
    void OnStart() override
    {
        _swipe->OnSwipe().Subscribe(this, [this](SwipeDetector::Direction way) { Report("swipe: " + EnumName(way)); });
        _swipe->OnPush().Subscribe(this, [this] { Report("push"); });

        _zoom->OnStartZoom().Subscribe(this, [this] { Report("zoom"); });
        _closer->OnClick.Add(this, [this] { _zoom->ZoomTo(3, 1); });
        _reset->OnClick.Add(this, [this] { _zoom->ResetZoom(); });
    }

    Wired<SwipeDetector> _swipe{this, "_swipe"};
    Wired<ZoomDetector> _zoom{this, "_zoom"};
    Wired<Button> _closer{this, "_closer"};
    Wired<Button> _reset{this, "_reset"};
};

} // namespace

REGISTER_COMPONENT(GesturesPage, ReportingPage);
