#include "features/medley/select/LiveModeSelectMedleyPopup.h"

#include "features/club/visit/ClubVisitModel.h"
#include "features/medley/select/MedleyMusicSelectPresenter.h"

REGISTER_COMPONENT(LiveModeSelectMedleyPopup, QZVPopupContentBase);

namespace {

using Way = std::function<Task<>()>;

Task<> HideAndGoAsync(Ref<LiveModeSelectMedleyPopup> popup, Way way)
{
    co_await popup->HideAsync();
    co_await way();
}

} // namespace

Task<> LiveModeSelectMedleyPopup::ShowAsync()
{
    SetTitle(CommonTextType::Medley);
    const auto leadTo = [this](Ref<Button> button, Way way) {
        OnPress(this, button,
                [popup = Ref<LiveModeSelectMedleyPopup>(this), way] { return HideAndGoAsync(popup, way); });
    };
    leadTo(_medleyLiveButton, MedleyMusicSelectPresenter::OpenEmptyAsync);
    leadTo(_randomVisitButton, [] { return ClubVisitModel::VisitRandomAsync(true); });
    leadTo(_friendVisitButton, [] { return ClubVisitModel::VisitFriendAsync(true); });
    co_await AddCloseButtonAsync();
    co_await QZVPopupContentBase::ShowAsync();
}
