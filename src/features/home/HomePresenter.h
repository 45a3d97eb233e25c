#pragma once

#include "app/header/StandardSceneBase.h"

class CharacterModule;
class HomeBandView;
class InformationListCell;
namespace Engine {
class Button;
}
class NumberBadge;

namespace Shared::Objects {
struct Information;
}

// The screen to which the player returns, and the root of the way back. Its ways to the other screens are links in
// its layout.
class HomePresenter : public StandardSceneBase {
public:
    // Queues something to be shown when home has opened the next time.
    static void AddOpenTask(std::function<Task<>()> task);
    // Starts GetHomeDataAsync, if home is the current screen.
    static void RefreshIfShown();

    Task<> InitializeAsync() override;
    Task<> OpenAsync() override;
    Task<> FinishOpenAsync() override;

    // Asks the server what is new, and shows it on the badges and the notice board.
    Task<> GetHomeDataAsync();
    Task<> ShowLikesAsync();

protected:
    BackgroundModule::Mode BackgroundMode() const override { return BackgroundModule::Mode::None; }

private:
    void ShowNotices(std::vector<Shared::Objects::Information> notices);
    Task<> ConfirmReturnToTitleAsync();

    ModuleField<CharacterModule> _characterModule{this, "_characterModule"};
    Wired<HomeBandView> _band{this, "_band"};
    Wired<InformationListCell[]> _noticeCells{this, "_noticeCells"};
    Wired<Button> _likeButton{this, "_likeButton"};
    Wired<NumberBadge> _likeIconBadge{this, "_likeIconBadge"};
    Wired<NumberBadge> _informationIconBadge{this, "_informationIconBadge"};
    Wired<NumberBadge> _missionIconBadge{this, "_missionIconBadge"};
    Wired<NumberBadge> _presentIconBadge{this, "_presentIconBadge"};
    Wired<Node> _exchangeBadge{this, "_exchangeBadge"};
};
