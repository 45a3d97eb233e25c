#include "features/music/presents/MusicPresentInfoPopup.h"

#include "features/music/presents/MusicPresentInfoCell.h"
#include "features/music/presents/PresentStampView.h"
#include "features/music/shop/MusicPurchaseBonusButton.h"
#include "features/profile/ProfileView.h"
#include "master/music/MusicMaster.h"
#include "shared/helpers/StringExtensions.h"

REGISTER_COMPONENT(MusicPresentInfoPopup, QZVPopupContentBase);

static Task<> CancelledIfAsync(Task<bool> condition)
{
    if (co_await condition)
        co_await CancelHere();
}

Task<> MusicPresentInfoPopup::ShowAsync(int musicId, Profile sender, int stampId)
{
    return CancelledIfAsync(_leavesForProfile.WhenClosedAsync(OpenAsync(musicId, std::move(sender), stampId)));
}

Task<> MusicPresentInfoPopup::OpenAsync(int musicId, Profile sender, int stampId)
{
    const MusicMaster* music = MusicMaster::Get(musicId);
    _song->UpdateData(musicId);
    _purchaseBonusButton->SetData(music);
    _user->SetActive(sender != nullptr);

    std::string senderName =
        music->Unit()->CanTraining ? music->UnitName() : GetText(CommonTextType::AllPresentNickname);
    if (sender) {
        senderName = Orvel::Extensions::UnableRichText(sender->Nickname);
        _profileView->SetData(*sender);
        _profileView->OnLoadUserProfileClick().Add(this, [this] { _leavesForProfile.Give(true); });
        _stamp->SetData(stampId);
    }
    SetTitle(CommonTextType::MusicPresentReceivedFrom, senderName);
    co_await AddOKButtonAsync();
    co_await ShowAsync();
}
