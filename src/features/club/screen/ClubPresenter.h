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

// A player's club: one's own to furnish, or another's to look round.
class ClubPresenter : public TransitionFadeModuleBase, public IPlayersScreen {
public:
    static constexpr const char* SceneName = "Club";

    // What one visit is about. The way back opens the screen with the same object, so what is noted here while the
    // player leaves takes effect on their return.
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
    // A club without the items that these tables lack, where an update could not be downloaded.
    static Task<Shared::Services::UserClubResponse> FetchAsync(std::int64_t ownerId);

    Task<> InitializeAsync(Context context);
    Task<> FinishOpenAsync() override;
    bool IsOwn() const override;

protected:
    // They speak of one's own.
    bool AreTipsFitting() const override { return IsOwn(); }

private:
    Task<> DressStageAsync(Shared::Services::UserClubResponse club, bool isMine);
    // From another's club the way back leads to one that is on the same stage.
    Task<> LeaveBehindCoverAsync();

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
};
