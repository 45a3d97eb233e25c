// The part of ClubBackgroundModule for special views of the stage: without the interface, with a camera that looks down
// on the turntables, and as a preview of a live.

#include "features/club/stage/ClubBackgroundModule.h"

#include "engine/app/Screen.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/world/Camera.h"
#include "engine/motion/Tween.h"
#include "features/club/stage/ClubCustomizeDisc.h"
#include "framework/appbase/Option.h"
#include "live/display/LiveLaneView.h"
#include "live/display/PreviewNoteManager.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/screen/CanvasHider.h"

namespace {

std::vector<Ref<CanvasGroup>> VisibleInterface()
{
    std::vector<Ref<CanvasGroup>> groups;
    for (const Ref<Canvas>& canvas : Canvas::All()) {
        const Ref<CanvasGroup> group = canvas->GetNode()->GetOrAdd<CanvasGroup>();
        if (group->Alpha() > 0 && canvas->GetNode()->Name() != "SR_Canvas")
            groups.push_back(group);
    }
    return groups;
}

} // namespace

Task<> ClubBackgroundModule::CheckClubAsync(Ref<Transform> camera)
{
    if (!camera)
        co_return co_await CanvasHider::HideAsync(VisibleInterface());

    const ItemPredicate isCalm = [](const ClubItemObject& object) { return *object.IsAlwaysAnimate; };
    const OnExit restore([this, camera, predicate = _restorePredicate ? _restorePredicate : isCalm,
                          turning = std::pair(_leftDisc->IsEnabled(), _rightDisc->IsEnabled()),
                          cameraY = HeightOf(camera)] {
        ToggleEffectAll(predicate);
        _liveViewObject->SetActive(_isDiscView);
        ShowDiscs(_isDiscView);
        _leftDisc->SetEnabled(turning.first);
        _rightDisc->SetEnabled(turning.second);
        MoveCamera(camera, cameraY).Forget();
    });

    ToggleEffectAll([](const ClubItemObject&) { return true; });
    _liveViewObject->SetActive(true);
    ShowDiscs(/*isFromAbove*/ false);
    _leftDisc->StartRotate();
    _rightDisc->StartRotate();
    MoveCamera(camera, 0).Forget();
    co_await CanvasHider::HideAsync(VisibleInterface());
}

Task<> ClubBackgroundModule::DiscViewOpenAsync(Ref<Transform> camera)
{
    if (std::exchange(_isDiscView, true))
        return {};
    _discViewDefaultCameraPosY = HeightOf(camera);
    _liveViewObject->SetActive(true);
    ShowDiscs(/*isFromAbove*/ true);
    return MoveCamera(camera, DiscViewPosY);
}

Task<> ClubBackgroundModule::DiscViewCloseAsync(Ref<Transform> camera)
{
    if (!std::exchange(_isDiscView, false))
        return {};
    ShowDiscs(/*isFromAbove*/ false);
    _liveViewObject->SetActive(false);
    return MoveCamera(camera, _discViewDefaultCameraPosY);
}

std::pair<bool, bool> ClubBackgroundModule::SetActiveTemp(std::pair<bool, bool> isActive)
{
    const std::pair before(GetNode()->IsActive(), _liveViewObject->IsActive());
    SetActive(isActive.first);
    _liveViewObject->SetActive(isActive.second);
    return before;
}

Task<> ClubBackgroundModule::StartCheckLiveAsync(std::shared_ptr<const Option> option, Ref<TextureImage> targetImage)
{
    const int preview = ++_latestPreview;
    // The preview camera is set up for the current proportions of the screen. So the texture has the same proportions,
    // and is as large as the image allows.
    const Vector2 room = targetImage->GetRect()->Size() / Screen::Size();
    const Vector2 size = Max(Screen::Size() * std::min(room.x, room.y), {1, 1});
    const auto texture = std::make_shared<RenderTexture>(int(size.x), int(size.y));
    _previewCamera->SetTarget(texture);
    _previewCamera->SetActive(true);
    targetImage->SetTexture(texture);
    targetImage->NativeSize();

    targetImage->SetMaterial(TextureExtensions::GetLoadingMaterial(*targetImage));
    const OnExit showTexture([targetImage] { targetImage->SetMaterial(nullptr); });
    co_await _previewNoteManager->InitializeAsync(std::move(option));
    if (preview == _latestPreview)
        _liveViewObject->SetActive(true);
}

void ClubBackgroundModule::EndCheckLive()
{
    ++_latestPreview;
    _previewNoteManager->StopUpdate();
    _previewCamera->SetActive(false);
    _liveViewObject->SetActive(false);
}

// Tilts the turntables towards the player while they are seen from above. In this view, the lanes have their full
// length, even if the player has shortened them in the options. Shortened lanes would cut off the turntables.
void ClubBackgroundModule::ShowDiscs(bool isFromAbove)
{
    _discPoses->Play(isFromAbove ? "Raised" : "Lying");
    _discPoses->Sample();
    Option option = Option::Current();
    if (isFromAbove)
        option.LaneViewRate = 1;
    _laneView->UpdateView(&option);
}

Task<> ClubBackgroundModule::MoveCamera(Ref<Transform> camera, float y)
{
    _cameraMoveEnd = y;
    return _cameraMove = Animate(this, Animated::LocalY(camera), y, AnimationDuration);
}

float ClubBackgroundModule::HeightOf(Ref<Transform> camera) const
{
    return _cameraMove.IsRunning() ? _cameraMoveEnd : camera->LocalPosition().y;
}
