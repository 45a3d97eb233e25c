#include "features/club/visit/ClubVisitPopup.h"

#include "app/links/LinkTargets.h"
#include "features/club/visit/ClubVisitModel.h"

REGISTER_COMPONENT(ClubVisitPopup, QZVPopupContentBase);

namespace {

using Visit = std::function<Task<>()>;

Task<> HideAndVisitAsync(Ref<ClubVisitPopup> popup, Visit visit)
{
    co_await popup->HideAsync();
    co_await visit();
}

const PopupLink clubVisitLink("ClubVisitPopup", [](Ref<Component> popup, LinkItems items) {
    return popup.As<ClubVisitPopup>()->ShowAsync(items.Text(1) == "true");
});

} // namespace

Task<> ClubVisitPopup::ShowAsync(bool isDirectMedley)
{
    SetTitle(CommonTextType::ClubVisit);
    const auto leadTo = [this](Ref<Button> button, Visit visit) {
        OnPress(this, button, [popup = Ref<ClubVisitPopup>(this), visit] { return HideAndVisitAsync(popup, visit); });
    };
    leadTo(_randomVisitButton, [isDirectMedley] { return ClubVisitModel::VisitRandomAsync(isDirectMedley); });
    leadTo(_friendVisitButton, [isDirectMedley] { return ClubVisitModel::VisitFriendAsync(isDirectMedley); });
    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}
