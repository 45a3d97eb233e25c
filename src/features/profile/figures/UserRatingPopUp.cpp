#include "features/profile/figures/UserRatingPopUp.h"

#include "app/links/LinkTargets.h"
#include "features/profile/figures/UserRatingGridView.h"
#include "framework/appbase/Popup.h"
#include "shared/Player.h"

REGISTER_COMPONENT(UserRatingPopUp, QZVPopupContentBase);

static const PopupLink ownRatingLink("UserRatingPopUp", [](Ref<Component> popup, LinkItems) {
    return popup.As<UserRatingPopUp>()->ShowAsync(Player::Data->ToUserDetailProfile());
});

Task<> UserRatingPopUp::ShowAsync(Shared::Objects::UserDetailProfile userDetail)
{
    const auto profile = userDetail.Profile;
    if (profile->Id == Player::Data->Profile->Id)
        SetTitle(CommonTextType::Rating);
    else
        SetTitle(CommonTextType::UserRating, EscapeMarkup(profile->Nickname));

    _view->Initialize();
    _view->SetList(UserRatingModel::ListOf(userDetail.ChartClearInfos));
    _highScoreRatingText->SetText(profile->HighScoreRating ? std::to_string(*profile->HighScoreRating) : "");
    OnPress(this, _helpButton,
            [] { return Popup(CommonTextType::Help).ShowOkPopupAsync(CommonTextType::RatingDescription); });
    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}
