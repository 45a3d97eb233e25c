#include "features/cards/detail/CardDetailPopupView.h"

#include "features/cards/detail/CardSkillView.h"
#include "features/cards/illust/CardIllustView.h"
#include "framework/ui/OnPress.h"
#include "master/cards/CardMaster.h"
#include "ui/cards/CardParameterView.h"

REGISTER_COMPONENT(CardDetailPopupView);

void CardDetailPopupView::OnWake()
{
    OnPress(this, _illustChangeButton, [this] { ShowNextIllust(); });
}

void CardDetailPopupView::Render(Shared::Objects::Card card)
{
    _card = std::move(card);
    _parameterView->SetData(_card, true);
    _skillView->SetData(_card);
    _illustView->SetData(_card);

    const bool hasOnlyOne = _excludeMaxLimitBreak && _card.Master()->Rarity()->HasOnlyUpgradedIllust();
    _illustChangeButton->SetInteractable(_card.Master()->MaxLimitBreakCount() >= 1 && !hasOnlyOne);
}

void CardDetailPopupView::ShowNextIllust()
{
    _card.LimitBreakCount = _card.Master()->MaxLimitBreakCount();
    _card.IllustType = _card.GetNextIllustType();
    if (_excludeMaxLimitBreak && _card.IllustType == CardIllustType::MaxLimitBreak)
        _card.IllustType = _card.GetNextIllustType();
    if (_card.IllustType == CardIllustType::Normal)
        _card.LimitBreakCount = 0;

    _illustView->SetData(_card);
    _onIllustChanged.Emit(_card);
}
