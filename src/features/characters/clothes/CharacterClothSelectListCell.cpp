#include "features/characters/clothes/CharacterClothSelectListCell.h"

#include "features/cards/album/CharacterAlbumAcquisitionPopup.h"
#include "framework/popup/OpenPopup.h"
#include "framework/ui/OnPress.h"
#include "master/cards/CardMaster.h"
#include "shared/objects/Card.h"
#include "ui/effects/TextureExtensions.h"

using Shared::Objects::Card;
using Status = CharacterClothSelectStatus;

REGISTER_COMPONENT(CharacterClothSelectListCell);

void CharacterClothSelectListCell::OnWake()
{
    OnPress(this, _infoButton,
            [this] { return OpenPopupAsync<CharacterAlbumAcquisitionPopup>(_card, Context->LoadSceneConfirmer); });
}

void CharacterClothSelectListCell::UpdateData(const CharacterClothSelectData& data)
{
    // The grid's first two entries have no card. Their cells stay hidden, because the button for the default costume
    // covers their places.
    SetActive(data.Card != nullptr);
    if (!data.Card)
        return;
    if (std::exchange(_card, data.Card) != data.Card)
        ShowCard();

    // A costume that the character wears or tries on is no longer new. Its badge is still shown now, and disappears
    // when this cell is updated the next time.
    const bool isNew = Context->SaveData.IsNewCloth(_card->Id);
    if (isNew && (data.Status == Status::CurrentSet || data.Status == Status::TryOn))
        Context->SaveData.SetDisplayed(_card->Id);
    _newBadge->SetActive(isNew);
    for (std::size_t status = 0; status < _statusObjects.size(); ++status)
        _statusObjects[status]->SetActive(status == static_cast<std::size_t>(data.Status));
}

void CharacterClothSelectListCell::ShowCard()
{
    const auto card = Card::CreatePerfectCard(_card->Id, CardIllustType::MaxLimitBreak);
    ShowTexture(card->LoadSDImageAsync(Card::SDPose::Good, false), _icon);
}
