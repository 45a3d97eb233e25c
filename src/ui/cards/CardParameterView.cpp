#include "ui/cards/CardParameterView.h"

REGISTER_COMPONENT(CardParameterView);
REGISTER_COMPONENT(ParameterElement);

using Shared::Objects::Card;

void CardParameterView::SetData(const Card& cardBefore, const Card& cardAfter)
{
    Show(cardBefore.GetParameters(), cardAfter.GetParameters());
}

void CardParameterView::SetData(const Card& card, bool ignoreParameterLevel)
{
    const CardParameters values = ignoreParameterLevel ? card.GetParameters({1, 1, 1}) : card.GetParameters();
    Show(values, values);
}

void CardParameterView::Show(CardParameters before, CardParameters after)
{
    for (std::size_t index = 0; index < before.size(); ++index) {
        _beforeParamTexts[index]->SetNumber(before[index]);
        _afterParamTexts[index]->SetNumber(after[index]);
        _afterParamTexts[index]->SetActive(after[index] > before[index]);
    }
}
