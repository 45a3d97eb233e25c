#include "features/profile/page/ProfileDeckView.h"

REGISTER_COMPONENT(ProfileDeckView, DeckView);

void ProfileDeckView::ShowDeck(const Shared::Objects::Deck& deck, bool isDisable)
{
    _publicSettingView->SetActive(!isDisable);
    _privateSettingView->SetActive(isDisable);
    if (!isDisable)
        DeckView::ShowDeck(deck);
}
