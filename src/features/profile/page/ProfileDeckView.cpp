#include "features/profile/page/ProfileDeckView.h"

REGISTER_COMPONENT(ProfileDeckView, DeckView);

void ProfileDeckView::ShowDeck(const Shared::Objects::Deck& deck, bool isDisable)
{
    SetPrivate(isDisable);
    if (!isDisable)
        DeckView::ShowDeck(deck);
}

void ProfileDeckView::SetPrivate(bool isPrivate)
{
    _publicSettingView->SetActive(!isPrivate);
    _privateSettingView->SetActive(isPrivate);
}
