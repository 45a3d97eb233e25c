#include "ui/cards/LimitBreakIcon.h"

#include "ui/cards/CardIcon.h"

REGISTER_COMPONENT(LimitBreakIcon);
REGISTER_COMPONENT(LimitBreakiconElement);

using Shared::Objects::Card;

void LimitBreakIcon::SetIcon(std::shared_ptr<Card> card)
{
    const auto after = std::make_shared<Card>(*card);
    after->IllustType = CardIllustType::LimitBreak;
    ++after->LimitBreakCount;
    _beforeIcon->SetDataAsync(std::move(card), CardIcon::Settings::NoDetail).Forget();
    _afterIcon->SetDataAsync(after, CardIcon::Settings::NoDetail).Forget();
}
