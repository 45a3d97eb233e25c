#include "features/cards/illust/CardIllustView.h"

#include "ui/cards/AttributeIcon.h"
#include "ui/cards/CardFrame.h"
#include "ui/cards/CardStackCountIcon.h"
#include "ui/cards/RarityStarIcon.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(CardIllustView);

Task<> CardIllustView::SetDataAsync(const Shared::Objects::Card& card)
{
    _attributeIcon->Show(card);
    _rarityIcon->Show(card);
    _cardFrame->Show(card.Master());
    _stackCountIcon->Render(card);
    return TextureExtensions::BindAsync(_source.LoadAsync(card), _cardIllust);
}
