#include "features/profile/ProfileView.h"

#include "features/profile/HonorIcon.h"
#include "features/profile/page/UserProfilePresenter.h"
#include "framework/ui/OnPress.h"
#include "shared/Player.h"
#include "shared/helpers/CommonTexts.h"

REGISTER_COMPONENT(ProfileView);

namespace {

void Write(Ref<Label> label, std::string_view text)
{
    if (label)
        label->SetText(text);
}

} // namespace

void ProfileView::SetData(const Shared::Objects::UserProfile& profile, CardIcon::Settings iconSettings)
{
    _userId = profile.Id;
    if (_mainCardIcon) {
        const bool isOwn = profile.Id == Player::Data->Profile->Id;
        _mainCardIcon->SetDataAsync(isOwn ? Player::GetProfileDisplayCard() : profile.ProfileCard, iconSettings)
            .Forget();
    }
    for (std::size_t slot = 0; slot < _honorIcons.size(); ++slot)
        _honorIcons[slot]->Setup(slot < profile.Honors.size() ? profile.Honors[slot] : 0);

    Write(_nameText, profile.Nickname);
    Write(_levelText, std::to_string(profile.Level.Value));
    Write(_commentText, profile.Comment);
    ShowFigures(profile);
}

void ProfileView::ShowFigures(const Shared::Objects::UserProfile& profile)
{
    Write(_playerIdText, profile.PlayerId.value_or(GetText(CommonTextType::MakePrivate)));
    if (_ratingText) {
        _ratingText->SetNumber(profile.HighScoreRating.value_or(0));
        _ratingText->SetActive(profile.HighScoreRating.has_value());
        _ratingPrivateSettingObj->SetActive(!profile.HighScoreRating);
    }
}

void ProfileView::OnWake()
{
    if (!_infoButton)
        return;
    OnPress(this, _infoButton, [this] {
        // The id is copied first, because a handler of this event may destroy this view.
        const std::int64_t userId = _userId;
        _onLoadUserProfileClick.Invoke();
        return UserProfilePresenter::VisitAsync(userId);
    });
}
