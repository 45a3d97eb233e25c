#include "debug/gallery/ReportingPage.h"
#include "engine/canvas/Canvas.h"
#include "engine/layout/Layouts.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "ui/screen/CanvasHider.h"
#include "ui/screen/FrameRateUtility.h"
#include "ui/screen/ScreenTapEffectController.h"
#include "ui/screen/ScreenUtility.h"
#include "ui/tabs/Tab.h"
#include "ui/tabs/ToggleExtensions.h"

namespace {

// The gallery page for everything that adapts the game to the screen, such as its resolution, frame rate and overlays.
class ScreenFitPage : public ReportingPage {
    void OnStart() override
    {
        ToggleExtensions::OnSelectChanged(_resolutions->Create({"100%", "80%", "60%", "40%"}))
            .Skip(1)
            .Subscribe(this, ScreenUtility::SetResolutionSetting);
        ToggleExtensions::OnSelectChanged(_frameRates->Create({"60 fps", "30 fps"}))
            .Skip(1)
            .Subscribe(this, FrameRateUtility::SetRate);
        _tapEffect->OnChanged.Add(this, [](bool isOn) { ScreenTapEffectController::Disabled = !isOn; });
        _hide->OnClick.Add(this, [this] { HideAsync().Forget(); });
        for (const Ref<Node>& overlay : _overlays)
            ReopenWhenPressed(overlay);
    }

    // Replaces the overlay by a copy when it is pressed. The copy is the newest overlay, so it appears above all
    // others.
    void ReopenWhenPressed(Ref<Node> overlay)
    {
        overlay->Find<Label>()->SetNumber(overlay->Get<Canvas>()->SortingOrder());
        overlay->Find<Button>()->OnClick.Add(this, [this, overlay] {
            ReopenWhenPressed(Clone(overlay));
            Destroy(overlay);
        });
    }

    void OnDestroy() override
    {
        ScreenUtility::SetOutGameResolution();
        FrameRateUtility::SetOutGameRate();
        ScreenTapEffectController::Disabled = false;
    }

    Task<> HideAsync()
    {
        co_await CanvasHider::HideAsync({_interface});
        Report("shown again");
    }

    Wired<Tab> _resolutions{this, "_resolutions"};
    Wired<Tab> _frameRates{this, "_frameRates"};
    Wired<Toggle> _tapEffect{this, "_tapEffect"};
    Wired<Button> _hide{this, "_hide"};
    Wired<Node[]> _overlays{this, "_overlays"};
    Wired<CanvasGroup> _interface{this, "_interface"};
};

} // namespace

REGISTER_COMPONENT(ScreenFitPage, ReportingPage);
