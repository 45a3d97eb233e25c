#include "features/gacha/draw/reveal/GachaAnimationNameView.h"

#include "core/Numbers.h"
#include "features/gacha/draw/reveal/GachaAnimationRarityStar.h"
#include "master/cards/CardMaster.h"
#include "ui/cards/AttributeIcon.h"

REGISTER_COMPONENT(GachaAnimationNameView);

void GachaAnimationNameView::Render(const Shared::Objects::Card& card, std::optional<float> characterNameSize)
{
    const CardMaster& master = *card.Master();
    _charaName->SetText(master.Character()->FullName);
    if (characterNameSize)
        _charaName->SetFontSize(*characterNameSize);
    _cardName->SetText(master.CardName);
    _attributeIcon->Show(card);
    _newIcon->SetActive(false);
    _rarityId = master.RarityPrimaryKey;
    for (const Ref<GachaAnimationRarityStar>& star : _rarityStars)
        star->Setup(_rarityId == RarityMaster::SpecialId);
}

void GachaAnimationNameView::ShowNewIcon()
{
    _newIcon->GetRect()->SetScale(0);
    _newIcon->SetActive(true);
}

void GachaAnimationNameView::ShowStar(int index)
{
    if (const Ref<GachaAnimationRarityStar> star = At(_rarityStars, index); star && index < _rarityId)
        star->Show();
}
