#include "features/story/select/UnitMovieSelectPopup.h"

#include "assets/movie/MoviePlayer.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/ui/OnPress.h"
#include "master/characters/CharacterMaster.h"
#include "shared/Player.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/objects/Tutorial.h"

using namespace Shared::Objects;

REGISTER_COMPONENT(UnitMovieSelectPopup, FullScreenPopupContentBase);

namespace {

void NoteTutorialAction(TutorialActionType action, int unitId = 0)
{
    if (Player::Data->TutorialPhase == TutorialPhase::FinishCardUpgrade)
        TutorialActionId::SendTutorialAction(action, unitId);
}

} // namespace

Task<> UnitMovieSelectPopup::ShowAsync()
{
    SetTitleActive(false);
    for (int unitId = 1; unitId < _buttons.Count(); ++unitId) {
        OnPress(this, _buttons[unitId], [unitId] {
            NoteTutorialAction(TutorialActionType::ReadUnitTeaser, unitId);
            return MoviePlayer::ShowAsync(
                Format(CommonTextType::PlayMoviePreviewConfirm, UnitMaster::Get(unitId)->Name),
                Format("plain/movie/ondemand/unit_introduction_{0:00}.usm", unitId));
        });
    }
    const auto close = [this] {
        NoteTutorialAction(TutorialActionType::CloseTeaser);
        return HideAsync();
    };
    OnPress(this, _closeButton, close, OutgameSE::Cancel);
    AndroidBackKey::RegisterClickCallback(_closeButton);
    return ShowAsync(/*withCloseButton*/ false);
}
