#include "features/profile/FriendSelectPopup.h"

#include "assets/sound/SoundExtensions.h"
#include "features/profile/ProfileView.h"
#include "framework/popup/PopupRoot.h"
#include "net/ApiClient.h"
#include "shared/api/IFriendService.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

using Shared::Objects::FriendProfile;
using Shared::Objects::FriendStatus;

class FriendSelectCell : public SelectableListItemViewBase<FriendProfile, FriendSelectPopup::ButtonOf> {
public:
    Event<>& OnSelected() override { return _selectButton->OnClick; }
    Ref<ProfileView> Profile() const { return _profile; }

    void UpdateData(const FriendProfile& other) override
    {
        const FriendSelectButton look = Context(other);
        _profile->SetData(*other.Profile);
        _selectText->SetText(look.Text);
        _selectButton->SetInteractable(look.IsInteractable);
        _wishImage->SetActive(other.IsMusicFavorite);
    }

private:
    Wired<ProfileView> _profile{this, "_profile"};
    Wired<Button> _selectButton{this, "_selectButton"};
    Wired<Label> _selectText{this, "_selectText"};
    Wired<Node> _wishImage{this, "_wishImage"};
};

class FriendSelectList
    : public SelectableVerticalGridListManager<FriendSelectCell, FriendProfile, FriendSelectPopup::ButtonOf> {
public:
    const std::vector<Ref<FriendSelectCell>>& Cells() const { return _listItemViewList; }
};

REGISTER_COMPONENT(FriendSelectCell);
REGISTER_COMPONENT(FriendSelectList);
REGISTER_COMPONENT(FriendSelectPopup, QZVPopupContentBase);

Task<> FriendSelectPopup::OpenAsync(std::string title, int targetMusicId, ButtonOf buttonOf)
{
    SetTitle(title);
    auto friends = co_await ApiClient::Create<Shared::Services::IFriendService>().GetFriendListAsync(targetMusicId);
    std::erase_if(friends, [](const FriendProfile& other) {
        return other.Status != FriendStatus::Friend && other.Status != FriendStatus::FavoriteFriend;
    });

    _list->Initialize(buttonOf);
    _list->SetList(std::move(friends));
    SoundExtensions::AddSE(_list->OnSelected()).Subscribe(this, [this](const FriendProfile& chosen) {
        _answer.Give(chosen.Profile);
    });
    for (const Ref<FriendSelectCell>& cell : _list->Cells())
        cell->Profile()->OnLoadUserProfileClick().Add(this, PopupRoot::DestroyAllPopups);

    co_await AddCloseButtonAsync(CommonTextType::Close);
    co_await ShowAsync();
}
