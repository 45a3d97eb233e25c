#pragma once

#include "app/links/IPlayersScreen.h"
#include "framework/appbase/TransitionFadeModuleBase.h"
#include "shared/services/ClubRecords.h"

class BackButtonModule;
class ClubBackgroundModule;
class MedleyEditView;
class MenuButtonModule;
class MyClubView;
class OtherClubView;
class StatusHeaderModule;
class TitleHeaderModule;

namespace Engine {
class Button;
class Camera;
} // namespace Engine

// The screen of a club: the player's own, which they can furnish, or another player's, which they can look at.
class ClubPresenter : public TransitionFadeModuleBase, public IPlayersScreen {
public:
    static constexpr const char* SceneName = "Club";

    // The state of one visit to a club. It outlives the screen. For example, it tells which popup the screen opens when
    // the player comes back.
    class ClubOpenContext {
    public:
        // An id below 1 stands for the player's own club.
        explicit ClubOpenContext(std::int64_t ownerId) : _ownerId(ownerId) {}

        std::int64_t OwnerId() const;

        bool IsOpenMedleyListPopup = false;
        bool IsOpenSESettingPopup = false;
        int PopupScrollIndex = 0;
        bool IsSharedSetList = false;

    private:
        std::int64_t _ownerId;
    };
    using Context = std::shared_ptr<ClubOpenContext>;

    using TransitionFadeModuleBase::InitializeAsync;

    static Task<> VisitAsync(std::int64_t ownerId);
    // Gets a club from the server. If the latest update could not be downloaded, the club may have items that the
    // tables on this device lack. Such items are left out.
    static Task<Shared::Services::UserClubResponse> FetchAsync(std::int64_t ownerId);

    Task<> InitializeAsync(Context context);
    Task<> FinishOpenAsync() override;
    bool IsOwn() const override { return _isOwn; }

protected:
    // The tips explain the player's own club, so they are not shown in other clubs.
    bool AreTipsFitting() const override { return IsOwn(); }

private:
    void ShowTitle(const Shared::Services::UserClubResponse& club);
    Task<> DressStageAsync(Shared::Services::UserClubResponse club);
    Task<> SetUpOwnClubAsync(Shared::Services::UserClubResponse club, Context context);
    void SetUpOtherClub(const Shared::Services::UserClubResponse& club);
    // Covers the screen with a wipe, and then goes back. Otherwise the player would see how the items on the stage
    // change, because all clubs are shown on the same stage.
    Task<> LeaveBehindCoverAsync();
    Task<> EndTutorialAsync();

    ModuleField<BackButtonModule> _backButtonModule{this, "_backButtonModule"};
    ModuleField<TitleHeaderModule> _titleHeaderModule{this, "_titleHeaderModule"};
    ModuleField<StatusHeaderModule> _statusHeaderModule{this, "_statusHeaderModule"};
    ModuleField<MenuButtonModule> _menuButtonModule{this, "_menuButtonModule"};

    Wired<MyClubView> _myClubView{this, "_myClubView"};
    Wired<OtherClubView> _otherClubView{this, "_otherClubView"};
    Wired<MedleyEditView> _medleyEditView{this, "_medleyEditView"};
    Wired<Button> _toggleFormationButton{this, "_toggleFormationButton"};
    Wired<Button> _hideUIButton{this, "_hideUIButton"};
    Wired<Button> _liveViewButton{this, "_liveViewButton"};
    Wired<Camera> _clubCamera{this, "_clubCamera"};
    Ref<ClubBackgroundModule> _stage;
    bool _isOwn = true;
};
