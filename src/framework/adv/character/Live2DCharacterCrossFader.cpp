#include "framework/adv/character/Live2DCharacterCrossFader.h"

#include "engine/canvas/Rect.h"
#include "engine/motion/Tween.h"
#include "framework/adv/character/FigureTarget.h"
#include "shared/helpers/AsyncTaskHelper.h"

namespace Orvel::Addons::Live2D {
namespace {

constexpr float SlotHeight = 100;
constexpr int LargestTarget = 2048;
constexpr float CameraDistance = 10;
constexpr float ViewMargin = 0.08f;

constexpr const char* FilterShader = "QZV/Live2DCharacterFilter";
constexpr std::string_view DarkenKeyword = "_USE_DARKEN";
constexpr std::string_view SepiaKeyword = "_USE_SEPIA";

} // namespace

REGISTER_COMPONENT(Live2DCharacterCrossFader);

void Live2DCharacterCrossFader::CreateRenderTexture(Ref<TextureImage> charaDisplay, Ref<Node> parent)
{
    // The models are placed at different heights, so that each camera sees only its own model. The heights repeat after
    // Live2DMaxCharacterCount models.
    const Ref<Transform> place = GetTransform();
    const float y = place->WorldPosition().y + SlotHeight * float(++Live2DCharacterCount % Live2DMaxCharacterCount);
    place->SetWorldPosition({0, y, 0});

    const int side = std::min(FigureTargetHeight(), LargestTarget);
    const auto target = std::make_shared<RenderTexture>(side, side);

    _camera = Node::New(GetNode()->Name() + "_Camera", parent)->Add<Camera>();
    _camera->GetTransform()->SetWorldPosition({0, y, -CameraDistance});
    _camera->SetViewSize(std::max(place->Scale().x, place->Scale().y) / 2 + ViewMargin);
    _camera->SetLayers({LayerNamed(LayerName)});
    _camera->SetTarget(target);

    _material = std::make_shared<Material>(FilterShader);
    _material->SetColor("_MainLight", _model->Actor().Data().mainLight);
    _material->SetColor("_BackLight", _model->Actor().Data().backLight);

    _charaDisplay = charaDisplay;
    _charaDisplay->GetNode()->SetName(GetNode()->Name() + "_Display");
    _charaDisplay->SetTexture(target);
    _charaDisplay->SetMaterial(_material);
    SetDrawn(IsActiveAndEnabled());
}

void Live2DCharacterCrossFader::SetOpacity(float opacity)
{
    _fadeCancellationTokenSource.Cancel();
    _charaDisplay->SetAlpha(opacity);
}

Task<> Live2DCharacterCrossFader::FadeAsync(FadeDirection direction, float fadeTime)
{
    const CancelToken token = _fadeCancellationTokenSource.Token();
    if (!_charaDisplay)
        return {};
    const float from = Opacity();
    const float to = direction == FadeDirection::In ? 1 : 0;
    const float duration = std::abs(to - from) * fadeTime;
    if (duration <= 0)
        return {};
    const auto show = [this, from, to](float progress) {
        if (_charaDisplay)
            _charaDisplay->SetAlpha(Lerp(from, to, progress));
    };
    return AsyncTaskHelper::SetIntervalAsync(*this, duration, show, token);
}

void Live2DCharacterCrossFader::ApplyFilter(std::string_view filterName, std::string_view hexColor, float duration,
                                            float maskRange, float borderBlur)
{
    if (filterName == "暗所")
        Darken(hexColor, duration);
    else if (filterName == "セピア")
        RampUp(SepiaKeyword, "_SepiaWeight", duration);
    else
        Tint(hexColor, duration);
    _material->SetFloat("_MaskRange", maskRange);
    _material->SetFloat("_BorderBlur", borderBlur);
}

// The shader lights the edges of the figure. This function keeps the width of these edges in proportion to the figure
// when the camera zooms.
void Live2DCharacterCrossFader::UpdateLate()
{
    if (_camera)
        _material->SetFloat("_LightStep", 1 / (2 * _camera->ViewSize() * _model->Actor().Data().unit));
}

void Live2DCharacterCrossFader::OnDestroy()
{
    Destroy(_camera);
    Destroy(_charaDisplay);
}

// With `isDrawn` false, the camera is disabled, so that no time is spent on drawing the character. The image on the
// canvas is then hidden as well, so that it catches no touches.
void Live2DCharacterCrossFader::SetDrawn(bool isDrawn)
{
    if (_camera)
        _camera->SetEnabled(isDrawn);
    if (_charaDisplay)
        _charaDisplay->SetActive(isDrawn);
}

void Live2DCharacterCrossFader::Tint(std::string_view hex, float duration)
{
    const std::optional<Color> color = ParseColor(hex);
    if (!color)
        return;
    _material->SetKeyword(DarkenKeyword, false);
    _material->SetKeyword(SepiaKeyword, false);
    Animate(this, Animated::ColorOf(_charaDisplay), *color, duration);
}

void Live2DCharacterCrossFader::Darken(std::string_view hex, float duration)
{
    const std::optional<Color> color = ParseColor(hex);
    if (!color)
        return;
    _material->SetColor("_DarkenColor", *color);
    RampUp(DarkenKeyword, "_DarkenWeight", duration);
}

void Live2DCharacterCrossFader::RampUp(std::string_view keyword, const char* weight, float duration)
{
    for (const std::string_view mode : {DarkenKeyword, SepiaKeyword})
        _material->SetKeyword(mode, mode == keyword);
    _charaDisplay->SetColor(Color::White);
    const auto raise = [this, weight](float progress) { _material->SetFloat(weight, progress); };
    AsyncTaskHelper::SetIntervalAsync(*this, duration, raise).Forget();
}

} // namespace Orvel::Addons::Live2D
