#pragma once

#include "app/header/StandardSceneBase.h"

namespace Engine {
class Button;
class Label;
class TextureImage;
} // namespace Engine
class CharacterModule;
struct EventMaster;

// The screen on which the player chooses a kind of live. Most of its buttons are links in the layout; this class adds
// the panel of the running event.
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
    // The parts of the screen, which appear one after another. The last one is the event's panel.
    Wired<Node[]> _animationTargets{this, "_animationTargets"};
    Wired<Node> _eventClose{this, "_eventClose"};
    Wired<Button> _eventTopButton{this, "_eventTopButton"};
    // Indexed by EventType. Types without buttons of their own use those at index 0.
    Wired<Node[]> _eventPlayButtons{this, "_eventPlayButtons"};
    Wired<TextureImage> _eventBackground{this, "_eventBackground"};
    Wired<TextureImage> _eventLogo{this, "_eventLogo"};
    Wired<Label> _eventOpeningPeriodText{this, "_eventOpeningPeriodText"};
    Wired<Label> _eventAggregationOrResultText{this, "_eventAggregationOrResultText"};
    Wired<Node> _eventNewBadge{this, "_eventNewBadge"};
    Wired<Node> _eventExpUpBalloon{this, "_eventExpUpBalloon"};
    Wired<Node> _towerNewBadge{this, "_towerNewBadge"};
};
