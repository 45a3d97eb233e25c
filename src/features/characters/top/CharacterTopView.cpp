#include "features/characters/top/CharacterTopView.h"

#include "assets/downloads/RevisionManager.h"
#include "assets/sound/SoundExtensions.h"
#include "features/characters/Members.h"
#include "features/characters/top/CharacterAbstractView.h"
#include "master/cards/ParameterMasters.h"
#include "master/episodes/ChapterMasters.h"
#include "shared/Player.h"

REGISTER_COMPONENT(CharacterTopView);

namespace {

bool HasProfilePicture(const CharacterMaster* character)
{
    const auto revisions = RevisionManager::Instance();
    return revisions && revisions->HasServerItems() && revisions->ServerItems().Find(character->ProfileImagePath());
}

} // namespace

void CharacterTopView::OnWake()
{
    _swipeDetecter->OnSwipe().Subscribe(this, [this](SwipeDetector::Direction direction) {
        if (direction == SwipeDetector::Direction::Left || direction == SwipeDetector::Direction::Right)
            _onSwipeHorizon.Emit(direction);
    });
}

void CharacterTopView::SetData(const CharacterMaster* character)
{
    _characterAbstractView->SetData(character);
    _characterRank->SetNumber(Player::GetCharacterRank(character->Id));
    _characterStoryButton->SetInteractable(!CharacterEpisodeMaster::GetList(character->Id).empty());
    _newBadgeCharacterStory->SetActive(Members::HasNewEpisode(character));
    _profileButton->SetInteractable(HasProfilePicture(character));
    if (const auto color = ParseColor(character->ColorCode)) {
        for (const Ref<Shape>& image : _buttonImages)
            image->SetColor(*color);
    }

    const auto& levels =
        Shared::Objects::IParameterCalculableExtensions::GetParameterLevels(*Player::Data, character->Id);
    for (std::size_t index = 0; index < _textParamUpgrades.size(); ++index)
        _textParamUpgrades[index]->SetText(ParameterLevelMaster::Get(levels.at(index).Value)->EffectValueText());
}

Event<>& CharacterTopView::OnProfileClick()
{
    return SoundExtensions::AddSE(_profileButton->OnClick);
}

Event<>& CharacterTopView::OnAlbumClick()
{
    return SoundExtensions::AddSE(_albumButton->OnClick);
}

Event<>& CharacterTopView::OnCharacterRankClick()
{
    return SoundExtensions::AddSE(_characterRankButton->OnClick);
}

Event<>& CharacterTopView::OnCharacterStoryClick()
{
    return SoundExtensions::AddSE(_characterStoryButton->OnClick);
}

Event<>& CharacterTopView::OnCostumeClick()
{
    return SoundExtensions::AddSE(_costumeButton->OnClick);
}

Event<>& CharacterTopView::OnParamUpgradeClick()
{
    return SoundExtensions::AddSE(_buttonParamUpgrade->OnClick);
}

Event<>& CharacterTopView::OnRankRewardClick()
{
    return SoundExtensions::AddSE(_characterRankRewardButton->OnClick);
}
