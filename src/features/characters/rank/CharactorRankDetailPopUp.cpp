#include "features/characters/rank/CharactorRankDetailPopUp.h"

#include "features/characters/rank/CharactorRankDetailView.h"
#include "shared/Player.h"

REGISTER_COMPONENT(CharactorRankDetailPopUp, QZVPopupContentBase);

Task<> CharactorRankDetailPopUp::ShowAsync(int characterId)
{
    SetTitle(CommonTextType::CharacterRankDetail);
    const auto track = CharactorRankDetailModel::TrackOf(characterId);
    _view->Initialize();
    _view->SetList(track);
    if (!track.empty())
        _view->UpdateSelection(CharactorRankDetailModel::FocusIndex(track, Player::GetCharacterRank(characterId)),
                               {.Mode = ScrollSnapMode::TopLeft});
    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}
