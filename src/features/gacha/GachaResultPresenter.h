#pragma once

#include "app/header/BackButtonModule.h"
#include "app/header/MenuButtonModule.h"
#include "app/header/TitleHeaderModule.h"
#include "features/shop/StatusHeaderBillingModule.h"
#include "framework/appbase/BackgroundModule.h"

class GachaDrawData;
class GachaResultFooterAuditionView;
class GachaResultFooterBaseView;
class GachaResultFooterNormalView;
class GachaResultInfoCarousel;
class GachaRoulettePanel;

// Shows the results of a draw, and offers what the player can do next. For an audition, there is one page for each
// candidate, that is, for each set of cards that was drawn.
class GachaResultPresenter : public FadeModuleBase {
public:
    using FadeModuleBase::InitializeAsync;
    Task<> InitializeAsync(std::shared_ptr<GachaDrawData> draw);
    Task<> OpenAsync() override;
    Task<> FinishOpenAsync() override;

private:
    bool IsAudition() const;
    void InitializeFooter();
    Task<> ShowPagesAsync();
    void TakePage(int index);
    Task<> ShowCandidateListAsync();
    void DecideOrDrawCandidates();
    void DrawOneMore();
    Task<> ShowPopupsAsync();

    ModuleField<BackgroundModule> _backgroundModule{this, "_backgroundModule"};
    ModuleField<BackButtonModule> _backButtonModule{this, "_backButtonModule"};
    ModuleField<TitleHeaderModule> _titleHeaderModule{this, "_titleHeaderModule"};
    ModuleField<StatusHeaderBillingModule> _statusHeaderModule{this, "_statusHeaderModule"};
    ModuleField<MenuButtonModule> _menuButtonModule{this, "_menuButtonModule"};

    Wired<GachaResultInfoCarousel> _infoCarousel{this, "_infoCarousel"};
    Wired<GachaResultFooterNormalView> _normalFooter{this, "_normalFooter"};
    Wired<GachaResultFooterAuditionView> _auditonFooter{this, "_auditonFooter"};
    Wired<GachaRoulettePanel> _roulettePanel{this, "_roulettePanel"};

    std::shared_ptr<GachaDrawData> _gachaDrawData;
    CancelSource _animation;
    int _sequence = 0;
};
