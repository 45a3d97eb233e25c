#include "features/map/MapLoadingView.h"

#include "engine/graphics/Renderer.h"
#include "engine/graphics/TextureImage.h"
#include "engine/motion/Tween.h"

REGISTER_COMPONENT(MapLoadingView);

Task<> MapLoadingView::ShowAsync()
{
    _image->SetTexture(co_await CaptureScreen());
    _image->SetColor(Color::White);
}

Task<> MapLoadingView::HideAsync()
{
    constexpr float FadeSeconds = 0.1f;
    co_await Animate(this, Animated::Alpha(_image), 0, FadeSeconds);
    _image->SetTexture(nullptr);
}
