// The part of CharacterModule with which the player moves and zooms the character.

#include "core/Numbers.h"
#include "engine/app/Screen.h"
#include "engine/canvas/Rect.h"
#include "engine/input/Input.h"
#include "features/navigator/CharacterModule.h"
#include "features/navigator/Live2DCharacter.h"
#include "ui/buttons/HoldButton.h"
#include "ui/screen/CanvasScalerExtensions.h"

namespace {

// How far the camera may move from its initial height. The same limits fit all models, because their faces are at about
// the same height.
struct CameraReach {
    float down;
    float up;
};
constexpr CameraReach PortraitReach{0.7f, 0.4f};
constexpr CameraReach LandscapeReach{0.8f, 0.1f};
constexpr float DragPerViewSize = 1280;

constexpr float NearestViewSize = 0.29f;
constexpr float FarthestViewSize = 1.16f;
constexpr float PinchPerViewSize = 1920;

bool IsScreenUpright()
{
    return Screen::Size().y > Screen::Size().x;
}

} // namespace

std::vector<Touch> CharacterModule::TouchesOnModel() const
{
    std::vector<Touch> touches;
    if (_holdButton && _holdButton->IsPressed())
        std::ranges::copy_if(Input::Touches(), std::back_inserter(touches), [this](const Touch& touch) {
            return _holdButton->GetRect()->ContainsScreenPoint(touch.position);
        });
    return touches;
}

void CharacterModule::SwipeMove()
{
    const std::vector<Touch> touches = TouchesOnModel();
    if (touches.empty())
        return;
    const float touchY = ToLocal(*_characterPanel, touches[0].position).y;
    if (touches[0].phase == TouchPhase::Began)
        _characterSwipeMovePreviousPosY = touchY;

    const Ref<Transform> camera = _live2DCamera->GetTransform();
    const float y = camera->LocalPosition().y;
    const float target = y - _live2DCamera->ViewSize() * (touchY - _characterSwipeMovePreviousPosY) / DragPerViewSize;
    const CameraReach reach = IsScreenUpright() ? PortraitReach : LandscapeReach;
    const float allowed = Clamp(target, _cameraInitPosY - reach.down, _cameraInitPosY + reach.up);
    camera->Move({0, allowed - y, 0});
    // At the end of its reach, the camera stops, even if the finger moves on. The camera follows the finger again when
    // the finger has come back to the point at which the camera stopped.
    if (allowed == target)
        _characterSwipeMovePreviousPosY = touchY;
}

void CharacterModule::PinchScaleCharacter()
{
    const std::vector<Touch> touches = TouchesOnModel();
    if (touches.size() < 2)
        return;
    const Vector2 apart = touches[0].position - touches[1].position;
    const Vector2 apartBefore = apart - (touches[0].movement - touches[1].movement);
    const float size = _live2DCamera->ViewSize() + (apartBefore.Length() - apart.Length()) / PinchPerViewSize;
    _live2DCamera->SetViewSize(Clamp(size, NearestViewSize, FarthestViewSize));
}

void CharacterModule::ResetCamera()
{
    if (!_live2DCamera)
        return;
    Animate(this, Animated::LocalY(_live2DCamera), _cameraInitPosY, StepSeconds);
    Animate(this, Animated::ViewSize(_live2DCamera), _defaultOrthographicSize, StepSeconds);
}

void CharacterModule::RescaleCharacterSize()
{
    CanvasScalerExtensions::SwapScreenResolution(_canvasScaler);
    if (!IsScreenUpright() || !_character->IsLoaded())
        return;
    const Ref<Rect> display = _character->Controller()->CrossFader()->CharaDisplay()->GetRect();
    display->SetLocalPosition({});
    display->SetScale(std::max(1.0f, _canvasScaler->GetRect()->Height() / display->Height()));
}
