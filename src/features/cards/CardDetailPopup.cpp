#include "features/cards/CardDetailPopup.h"

#include "master/cards/CardMaster.h"
#include "ui/NumberExtensions.h"
#include "ui/cards/AttributeIcon.h"
#include "ui/cards/RarityStarIcon.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(CardDetailPopup, QZVPopupContentBase);

Task<> CardDetailPopup::ShowAsync(std::shared_ptr<Shared::Objects::Card> card)
{
    const CardMaster* master = card->Master();
    SetTitle(master->GetCardAndCharacterName());
    TextureExtensions::BindAsync(card->LoadCardImageAsync(), _illust).Forget();
    _attributeIcon->Show(master->AttributePrimaryKey);
    _rarityIcon->Show(master->RarityPrimaryKey, card->LimitBreakCount);
    _level->SetNumber(card->Level.Value);
    _skillName->SetText(master->SkillName);

    const CardParameters parameters = card->GetParameters({1, 1, 1});
    int total = 0;
    for (std::size_t index = 0; index < parameters.size(); ++index) {
        _parameters[index]->SetText(NumberExtensions::ToCommaString(parameters[index]));
        total += parameters[index];
    }
    _totalParameter->SetText(NumberExtensions::ToCommaString(total));

    co_await AddCloseButtonAsync(CommonTextType::Close);
    co_await ShowAsync();
}
