#include "features/characters/select/CharacterNameView.h"

#include "core/Strings.h"
#include "engine/motion/Tween.h"
#include "features/characters/Members.h"
#include "shared/Player.h"

REGISTER_COMPONENT(CharacterNameView);

Task<> CharacterNameView::SetDataAsync(const CharacterMaster* character, float fadeDuration)
{
    _background->SetColor(ParseColor(character->ColorCode).value_or(_background->GetColor()));
    _englishName->SetText(ToUpper(character->FullNameEnglish));
    _name->SetText(character->FullName);
    _characterRank->SetNumber(Player::GetCharacterRank(character->Id));
    _newBadge->SetActive(Members::HasNewEpisode(character));
    _canvasGroup->SetAlpha(0);
    co_await Animate(this, Animated::Alpha(_canvasGroup), 1, fadeDuration, {.ease = Ease::Linear});
}

Task<> CharacterNameView::HideAsync(float fadeDuration)
{
    co_await Animate(this, Animated::Alpha(_canvasGroup), 0, fadeDuration, {.ease = Ease::Linear});
}
