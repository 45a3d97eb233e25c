#pragma once

#include "app/header/StandardSceneBase.h"

namespace Engine {
class Button;
class Label;
class TextureImage;
} // namespace Engine
class CharacterModule;
struct EventMaster;

// Where every kind of live is chosen. The ways to the kinds are links of its layout; it shows the running event itself.
class LiveModeSelectPresenter : public StandardSceneBase {
public:
    Task<> InitializeAsync() override;
    Task<> OpenAsync() override;
    Task<> FinishOpenAsync() override;

protected:
    BackgroundModule::Mode BackgroundMode() const override { return BackgroundModule::Mode::Live; }

private:
    Task<> ShowEventAsync(const EventMaster* event);
    Task<> OfferEventLivesAsync(const EventMaster* event);
    Task<> AppearAsync();

    ModuleField<CharacterModule> _characterModule{this, "_characterModule"};
    // They appear one after another. The last is the event's panel.
    Wired<Node[]> _animationTargets{this, "_animationTargets"};
    Wired<Node> _eventClose{this, "_eventClose"};
    Wired<Button> _eventTopButton{this, "_eventTopButton"};
    // By EventType. A kind without an own set shares the first.
    Wired<Node[]> _eventPlayButtons{this, "_eventPlayButtons"};
    Wired<TextureImage> _eventBackground{this, "_eventBackground"};
    Wired<TextureImage> _eventLogo{this, "_eventLogo"};
    Wired<Label> _eventOpeningPeriodText{this, "_eventOpeningPeriodText"};
    Wired<Label> _eventAggregationOrResultText{this, "_eventAggregationOrResultText"};
    Wired<Node> _eventNewBadge{this, "_eventNewBadge"};
    Wired<Node> _eventExpUpBalloon{this, "_eventExpUpBalloon"};
    Wired<Node> _towerNewBadge{this, "_towerNewBadge"};
};
