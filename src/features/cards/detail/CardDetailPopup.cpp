#include "features/cards/detail/CardDetailPopup.h"

#include "app/tutorial/TutorialManager.h"
#include "engine/scene/Scenes.h"
#include "features/cards/ISingleCardPresenter.h"
#include "features/cards/album/CharacterAlbumAcquisitionPopup.h"
#include "features/cards/detail/CardDetailPopupView.h"
#include "framework/popup/OpenPopup.h"
#include "framework/popup/elements/ButtonElement.h"
#include "master/cards/CardMaster.h"
#include "shared/Player.h"
#include "ui/items/ItemDetails.h"

REGISTER_COMPONENT(CardDetailPopup, QZVPopupContentBase);

using Shared::Objects::Card;

class CardDetailPresenter;

namespace {

// Called when the player holds down a card's icon. If `card` is the very object that Player::FindCard() returns, the
// card's detail screen opens. Any other object, even a copy of the player's card, is shown fully upgraded in a popup.
Task<> ShowHeldCardAsync(std::shared_ptr<Card> card)
{
    if (TutorialManager::IsTutorial())
        return {};
    // The detail screen would open behind a popup that is already open. In this case, even the player's own card is
    // shown in a popup.
    if (card == Player::FindCard(card->Id) && !FindFirst<Orvel::Popup::PopupContentBase>())
        return ISingleCardPresenter::LoadAsync<CardDetailPresenter>(card->Id);
    return OpenPopupAsync<CardDetailPopup>(Card::CreatePerfectCard(card->Id, CardIllustType::MaxLimitBreak));
}

const HookUp cardDetail(ItemDetails::ShowCardAsync, ShowHeldCardAsync);

} // namespace

Task<> CardDetailPopup::ShowAsync(std::shared_ptr<Card> card)
{
    const CardMaster* master = card->Master();
    SetTitle(master->GetCardAndCharacterName());
    _view->Render(*card);

    co_await AddCloseButtonAsync();
    co_await AddButtonAsync(CommonTextType::HowToGet, [this, master] {
        HideAsync().Forget();
        return OpenPopupAsync<CharacterAlbumAcquisitionPopup>(master);
    });
    co_await ShowAsync();
}
