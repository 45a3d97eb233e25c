#include "features/gacha/draw/newmember/NewMemberLogoCard.h"

#include "features/gacha/draw/newmember/NewMemberAnimationModel.h"

REGISTER_COMPONENT(NewMemberLogoCard);

Ref<Rect> NewMemberLogoCard::Render(int index, const NewMemberAnimationModel& model, bool enableMaskAnimation)
{
    constexpr float UncoverSeconds = 0.3f;
    SetActive(true);
    _card->SetTexture(model.CardLimitBreakTexture);
    if (enableMaskAnimation) {
        const bool goesUp = index % 2 == 1;
        const Ref<Node> mask = goesUp ? _topMask : _bottomMask;
        mask->SetActive(true);
        const float height = mask->GetRect()->Height();
        Animate(this, Animated::Y(mask), goesUp ? height : -height, UncoverSeconds);
    }
    return _card->GetRect();
}
