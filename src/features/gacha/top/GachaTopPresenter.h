#pragma once

#include "app/header/BackButtonModule.h"
#include "app/header/MenuButtonModule.h"
#include "features/shop/StatusHeaderBillingModule.h"

class GachaButton;
class GachaBonusGauge;
class GachaCarousel;
class GachaTopAuditionView;
class GachaTopBackground;
class GachaTopModel;
class GachaTopSlidingWindow;
class LoopText;
struct GachaDrawMaster;
struct GachaMaster;

namespace Engine {
class AspectFitter;
}

// The gacha screen. It lists the gachas that are available now. For the selected one, it shows the pick-up cards, the
// bonus gauges, and a button for each way to draw.
class GachaTopPresenter : public FadeModuleBase {
public:
    // Lives as long as the player can come back to this screen.
    struct Context {
        // If true, the screen opens on the gacha that was shown last. If false, it prefers a gacha with a free draw, an
        // unfinished audition, or a gacha that the player has not looked at yet.
        bool ForceSelectLastCheckedGachaIndex = true;
    };

    // Returns to this screen from the results of a draw.
    static Task<> BackAsync();

    using FadeModuleBase::InitializeAsync;
    Task<> InitializeAsync(std::shared_ptr<Context> context);
    Task<> FinishOpenAsync() override;

private:
    void ListenToButtons();
    void ShowGacha(const GachaMaster* gacha);
    void ShowDrawButtons(const GachaMaster* gacha);
    Task<> DrawAsync(const GachaDrawMaster* draw, std::vector<int> rouletteIds, int drawnCount);
    void LeadNewcomerToDraw();
    void UpdateButtonState(bool forceInvalid);
    void UpdateBackground();
    Task<> RefreshBackgroundAsync();
    Task<> RunBgUpdatesAsync();
    Task<> OfferSelectBonusesAsync();
    Task<> ShowCandidatesAsync(const GachaDrawMaster* draw);

    ModuleField<BackButtonModule> _backButtonModule{this, "_backButtonModule"};
    ModuleField<StatusHeaderBillingModule> _statusHeaderModule{this, "_statusHeaderModule"};
    ModuleField<MenuButtonModule> _menuButtonModule{this, "_menuButtonModule"};

    Wired<GachaCarousel> _carousel{this, "_carousel"};
    Wired<GachaButton> _gachaButtonBase{this, "_gachaButtonBase"};
    Wired<Node> _container{this, "_container"};
    Wired<Button> _infoButton{this, "_infoButton"};
    Wired<Button> _pickupCardsButton{this, "_pickupCardsButton"};
    Wired<Button> _costumeButton{this, "_costumeButton"};
    Wired<Button> _characterChangeButton{this, "_characterChangeButton"};
    Wired<LoopText> _summary{this, "_summary"};
    Wired<Label> _term{this, "_term"};
    Wired<GachaTopBackground> _background{this, "_background"};
    Wired<GachaTopSlidingWindow> _slidingWindow{this, "_slidingWindow"};
    Wired<GachaBonusGauge> _selectableCardBonusGauge{this, "_selectableCardBonusGauge"};
    Wired<AspectFitter> _cardFitter{this, "_cardFitter"};
    Wired<GachaTopAuditionView> _auditionView{this, "_auditionView"};
    Wired<Node> _controls{this, "_controls"}; // hidden if there are no gachas; `_noGacha` is shown instead
    Wired<Node> _noGacha{this, "_noGacha"};

    std::vector<Ref<GachaButton>> _drawButtons;
    std::shared_ptr<GachaTopModel> _model;
    bool _needsBgUpdate = false;
    Task<> _bgUpdates;
};
