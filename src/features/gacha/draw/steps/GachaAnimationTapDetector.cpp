#include "features/gacha/draw/steps/GachaAnimationTapDetector.h"

#include "engine/input/Input.h"
#include "engine/input/Picking.h"
#include "engine/widgets/Button.h"

REGISTER_COMPONENT(GachaAnimationTapDetector, TouchArea);

Task<> GachaAnimationTapDetector::WaitTapped(CancelToken token)
{
    return Until(this, [this] { return IsTapped(); }, std::move(token));
}

Task<> GachaAnimationTapDetector::PlayUntilTappedAsync(Component& step, Task<> play,
                                                       Ref<GachaAnimationTapDetector> detector, CancelToken token)
{
    if (detector) {
        detector->Reset();
        co_await CatchCancel(Race(std::move(play), detector->WaitTapped(token)));
    } else {
        co_await CatchCancel(std::move(play));
    }
    step.SetActive(false);
}

bool GachaAnimationTapDetector::OnKey(KeyStroke stroke)
{
    const bool isTap = stroke.key == Key::Enter || stroke.key == Key::Space;
    _isTapped |= isTap;
    return isTap;
}

void GachaAnimationTapDetector::Update()
{
    // A press on the skip button does not count as a tap. Otherwise the next card would appear and hide the skip button
    // before the finger is lifted, and nothing would be skipped.
    _isTapped |= Pointer::Pressed() && !HandlerFrom<Button>(ElementAt(Pointer::Position()));
}
