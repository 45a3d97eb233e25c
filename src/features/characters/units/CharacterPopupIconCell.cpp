#include "features/characters/units/CharacterPopupIconCell.h"

#include "engine/canvas/Rect.h"
#include "features/characters/Members.h"
#include "framework/ui/OnPress.h"
#include "shared/objects/Card.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(CharacterPopupIconCell);

void CharacterPopupIconCell::SetCharacterIconData(const CharacterMaster* character, OnSelect onSelect,
                                                  int currentCharacterId)
{
    _characterNameText->SetText(character->FullName);
    _selectedFrame->SetActive(character->Id == currentCharacterId);
    OnPress(this, _onClickIconButton, [character, onSelect] { onSelect(character); });
    ShowTexture(character->LoadCharacterIconImageAsync(), _characterIcon);

    const float factor = character->Id == ExceptionCharacterId ? 0.5f : 0.55f;
    _sdImageRectTransform->SetScale(_sdImageRectTransform->Scale().x * factor);
    _sdImageRectTransform->SetSize(_sdImageRectTransform->Size() / factor);
    ShowFigureAsync(Members::ClothIdOf(character)).Forget();
}

Task<> CharacterPopupIconCell::ShowFigureAsync(int clothId)
{
    using Shared::Objects::Card;
    co_await TextureExtensions::BindAsync(Card::LoadSDImageAsync(Card::SDPose::Good, clothId, false), _sdCharacter,
                                          LoadingLook::Transparent);
    if (_sdCharacter->GetTexture())
        _sdCharacter->NativeSize();
}
