#include "live/scene/FeverViews.h"

#include "engine/canvas/Rect.h"
#include "engine/graphics/Image.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/text/Label.h"

REGISTER_COMPONENT(FeverAnimationBase);
REGISTER_COMPONENT(FeverGauge, FeverAnimationBase);
REGISTER_COMPONENT(FeverCharacterCutin, FeverAnimationBase);
REGISTER_COMPONENT(FeverFullChargeAnimation, FeverAnimationBase);

void FeverAnimationBase::Show()
{
    SetActive(true);
    _animation->Play(*_showClip);
}

void FeverAnimationBase::End(const std::string& clip)
{
    if (GetNode()->IsActive() && !std::exchange(_isFinished, true))
        _animation->Play(clip);
}

void FeverGauge::Update()
{
    _shown += (_target - _shown) * 0.1f;
    _fill->SetAnchors({0, 0}, {_shown, 1});
}

void FeverCharacterCutin::SetSprite(std::shared_ptr<Picture> sprite)
{
    _image->SetEnabled(sprite != nullptr);
    _image->SetPicture(std::move(sprite));
}

void FeverFullChargeAnimation::Begin(float multiplier)
{
    _multiplierText->SetText(fmt::format("×{:.1f}", multiplier));
    if (!GetNode()->IsActive())
        return;
    // The news that all gauges are full can arrive after the deadline. Fail() has then already set `_isFinished`, but
    // the fever begins all the same. `_isFinished` is reset here, because otherwise Finish() would not remove this view
    // at the end of the fever.
    _isFinished = false;
    _animation->Play(*_beginClip);
}

void FeverFullChargeAnimation::SetTimeLeft(float share)
{
    _timeLeft->SetAnchors({0, 0}, {share, 1});
}
