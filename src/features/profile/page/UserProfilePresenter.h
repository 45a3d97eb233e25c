#pragma once

#include "app/header/StandardSceneBase.h"
#include "app/links/IPlayersScreen.h"

namespace Engine {
class Button;
class Label;
class TextureImage;
} // namespace Engine
namespace Shared::Objects {
enum class FriendStatus;
struct UserDetailProfile;
} // namespace Shared::Objects
class ClearCountView;
class FriendButtonBase;
class InputField;
class MusicWishListView;
class ProfileDeckView;
class ProfileView;
enum class ProfileAccessType;

// The screen with a player's profile. The player can edit their own profile. On the profile of another player, there
// are the friend buttons instead.
class UserProfilePresenter : public StandardSceneBase, public IPlayersScreen {
public:
    using StandardSceneBase::InitializeAsync;
    static constexpr const char* SceneName = "UserProfile";

    // A `userId` of 0 stands for the player's own profile.
    static Task<> VisitAsync(std::int64_t userId);
    Task<> InitializeAsync(std::int64_t userId);
    bool IsShowingMyOwnProfile() const { return _isShowingMyOwnProfile; }
    bool IsOwn() const override { return IsShowingMyOwnProfile(); }

private:
    void ShowPlayer(bool isOwn);
    // Shows the parts of the profile that players can make private, except for those in `hidden`. ShowPlayer() must
    // have loaded the deck before.
    void ShowFigures(const std::vector<ProfileAccessType>& hidden);
    void WireEditing();
    void WireFriendButtons();
    void WireEntrances(bool isOwn);
    void ShowPage(int index);
    Task<> BefriendAsync(Shared::Objects::FriendStatus before, Task<Shared::Objects::FriendStatus> action);

    Wired<TextureImage> _characterImage{this, "_characterImage"};
    Wired<FriendButtonBase> _friendButtonBase{this, "_friendButtonBase"};
    Wired<ProfileView> _profileView{this, "_profileView"};
    Wired<ProfileDeckView> _deckView{this, "_deckView"};
    Wired<ClearCountView> _clearCountView{this, "_clearCountView"};
    Wired<InputField> _nameInput{this, "_nameInput"};
    Wired<InputField> _commentInput{this, "_commentInput"};
    Wired<Label> _rankText{this, "_rankText"};
    Wired<MusicWishListView> _wishListView{this, "_wishListView"};
    Wired<Label> _musicShopButtonText{this, "_musicShopButtonText"};
    Wired<Node[]> _pages{this, "_pages"};
    Wired<Button> _ratingInfoButton{this, "_ratingInfoButton"};
    Wired<Button> _musicShopButton{this, "_musicShopButton"};
    Wired<Button> _clubButton{this, "_clubButton"};
    Wired<Button> _changeHonorButton{this, "_changeHonorButton"};
    Wired<Button> _rankDetailButton{this, "_rankDetailButton"};
    Wired<Button> _profileOptionButton{this, "_profileOptionButton"};
    Wired<Button> _idCopyButton{this, "_idCopyButton"};
    Wired<Button> _prevArrow{this, "_prevArrow"};
    Wired<Button> _nextArrow{this, "_nextArrow"};
    Wired<Button> _shareButton{this, "_shareButton"};
    Wired<Node[]> _showInOwnProfileObjects{this, "_showInOwnProfileObjects"};
    Wired<Node[]> _showInOthersProfileObjects{this, "_showInOthersProfileObjects"};
    std::shared_ptr<Shared::Objects::UserDetailProfile> _detail;
    bool _isShowingMyOwnProfile = false;
    int _pageIndex = 0;
};
