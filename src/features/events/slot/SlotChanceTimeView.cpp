#include "features/events/slot/SlotChanceTimeView.h"

#include "assets/sound/SoundPlayer.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/animation/AnimationSequencer.h"

REGISTER_COMPONENT(SlotChanceTimeView);

void SlotChanceTimeView::Initialize(int count)
{
    Render(count);
    if (count >= 1)
        _topAnimation->Play(0);
}

void SlotChanceTimeView::Render(int count)
{
    _count->SetText(Format(CommonTextType::SlotChanceTimeCount, count));
}

Task<> SlotChanceTimeView::PlayAsync(int prev, int current)
{
    const bool begins = prev < current;
    if (!begins && (prev < 1 || current > 0))
        co_return;
    const Ref<ClipPlayer> celebration = begins ? _startPlayable : _finishAnimation;
    SoundPlayer::SE().Play(begins ? OutgameSE::SlotZestroBonusStart : OutgameSE::SlotZestroBonusEnd);
    celebration->SetActive(true);
    co_await celebration->PlayToEnd();
    celebration->SetActive(false);
    co_await _topAnimation->PlayAsync(begins ? 0 : 1);
}
