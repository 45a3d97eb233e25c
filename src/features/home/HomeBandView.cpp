#include "features/home/HomeBandView.h"

#include "master/cards/CardMaster.h"
#include "shared/Player.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/tabs/ToggleExtensions.h"

REGISTER_COMPONENT(HomeBandView);

Stream<const CharacterMaster*> HomeBandView::ShowMainDeck()
{
    std::vector<const CharacterMaster*> members;
    for (const auto& card : Player::Data->MainDeckMainCards())
        members.push_back(card->Master()->Character());

    for (std::size_t index = 0; index < _toggles.size(); ++index) {
        _toggles[index]->GetNode()->SetActive(index < members.size());
        if (index >= members.size())
            continue;
        _names[index]->SetText(members[index]->FirstName);
        TextureExtensions::BindAsync(members[index]->LoadCharacterIconImageAsync(), _faces[index], {}, true).Forget();
    }
    ToggleExtensions::ResetTogglesWithoutNotify(_toggles);
    return ToggleExtensions::OnSelectChanged(_toggles).Select([members](int index) { return members.at(index); });
}
