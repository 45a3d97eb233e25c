#include "features/cards/decks/DeckSelectButton.h"

#include "shared/Player.h"
#include "shared/helpers/CommonTexts.h"

REGISTER_COMPONENT(DeckSelectButton);

void DeckSelectButton::UpdateContent(const int& deckId, bool isSelected)
{
    const std::string name = fmt::format("{}\n{}", GetText(CommonTextType::Unit), deckId);
    _selectedLabel->SetText(name);
    _unselectedLabel->SetText(name);
    _selectedLabel->GetNode()->Parent()->SetActive(isSelected);
    for (const Ref<Node>& icon : _mainIcons)
        icon->SetActive(deckId == Player::Data->MainDeckId);
}
