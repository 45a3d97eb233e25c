#include "live/display/HPView.h"

#include "core/Numbers.h"
#include "engine/canvas/Rect.h"
#include "ui/animation/AnimationExtensions.h"
#include "ui/numbers/NumberTextureView.h"

REGISTER_COMPONENT(HPView);

void HPView::UpdateView(int hp, bool isDanger)
{
    if (isDanger)
        _dangerAnimation->Play();
    else if (_dangerAnimation->IsPlaying())
        AnimationExtensions::RewindAndStop(_dangerAnimation);
    _base->SetPicture(_baseSprites->at(isDanger ? 0 : 1));
    _gauge->SetPicture(_gaugeSprites->at(isDanger ? 0 : 1));

    const float fullness = float(hp) / 1000;
    _gauge->GetRect()->SetWidth(Lerp(0.0f, MaxSize, fullness));
    _overflowGauge->SetWidth(Lerp(0.0f, MaxSize, fullness - 1));
    _value->SetValue(hp);
}
