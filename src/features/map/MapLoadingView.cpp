#include "features/map/MapLoadingView.h"

#include "engine/graphics/Renderer.h"
#include "engine/graphics/TextureImage.h"
#include "engine/motion/Tween.h"
#include "engine/tasks/Waits.h"
#include "framework/input/InputBlockController.h"

REGISTER_COMPONENT(MapLoadingView);

Task<> MapLoadingView::ShowAsync()
{
    _stillness = KeepStillAsync();
    _image->SetTexture(co_await CaptureScreen());
    _image->SetColor(Color::White);
    _image->SetCatchesTouches(true);
}

Task<> MapLoadingView::HideAsync()
{
    constexpr float FadeSeconds = 0.1f;
    co_await Animate(this, Animated::Alpha(_image), 0, FadeSeconds);
    _image->SetTexture(nullptr);
    _image->SetCatchesTouches(false);
    _stillness.Cancel();
}

// Blocks input while the files of a map are loading, but for at most ten seconds. The block also lets
// ConnectingIndicator appear, which shows the loading of files only while input is blocked.
Task<> MapLoadingView::KeepStillAsync()
{
    constexpr float PatienceSeconds = 10;
    const auto block = InputBlockController::BlockWithUsing();
    co_await Delay(PatienceSeconds);
}
