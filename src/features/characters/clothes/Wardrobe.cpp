#include "features/characters/clothes/Wardrobe.h"

#include "features/characters/Members.h"
#include "master/cards/CardMaster.h"
#include "master/characters/CharacterMaster.h"
#include "shared/Player.h"

namespace {

const CardMaster* CardInUse(const CharacterMaster* character)
{
    for (const auto& card : Player::Data->MainDeckMainCards()) {
        if (card->Master()->CharacterPrimaryKey == character->Id)
            return card->Master();
    }
    return Members::CardOf(character->Id);
}

} // namespace

Wardrobe::Wardrobe(const CharacterMaster* character) : _character(character), _card(CardInUse(character))
{
    if (const int* set = Player::Data->CharacterClothes.Find(character->Id))
        _initCharaClothId = _currentClothId = *set;
}

int Wardrobe::ShownClothId() const
{
    return _currentClothId != 0 ? _currentClothId : _card->GetClothCardId(false);
}

bool Wardrobe::TryOn(int cardId)
{
    return std::exchange(_currentClothId, cardId) != cardId;
}

void Wardrobe::Confirm()
{
    _initCharaClothId = _currentClothId;
}

bool Wardrobe::IsCurrentOwned() const
{
    return _currentClothId == 0 || Player::FindCard(_currentClothId);
}

auto Wardrobe::GetClothStatus(const CardMaster* card) const -> Status
{
    const int* set = Player::Data->CharacterClothes.Find(_character->Id);
    if (!card)
        return set ? Status::Settable : Status::CurrentSet;
    const bool isShown = card->Id == _currentClothId;
    if (!Player::FindCard(card->Id))
        return isShown ? Status::LockedTryOn : Status::Locked;
    if (set && *set == card->Id)
        return Status::CurrentSet;
    return isShown ? Status::TryOn : Status::Settable;
}

std::vector<CharacterClothSelectData> Wardrobe::Entries(bool withUnowned) const
{
    std::vector<CharacterClothSelectData> entries(2, {nullptr, GetClothStatus(nullptr)});
    for (const CardMaster* card : CardMaster::GetList()) {
        const Status status = GetClothStatus(card);
        if (card->CharacterPrimaryKey == _character->Id && card->ClothCardId == 0 && card->IsValidTerm()
            && (withUnowned || status != Status::Locked))
            entries.push_back({card, status});
    }
    return entries;
}
