#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "framework/appbase/FadeModuleBase.h"
#include "shared/services/EventData.h"

class BingoBallContainer;
struct EventMaster;

// The balls that a live has drawn, and the way to the next one.
class LiveResultEventBingoModule : public FadeModuleBase {
public:
    // Plays the draw on the card's own page, unless it has been seen, and is done when that has been closed.
    Task<> InitializeAsync(const EventMaster* event, Shared::Services::EventBingoData data, bool isSeen);

private:
    using FadeModuleBase::InitializeAsync;

    Wired<BingoBallContainer> _bingoBallContainer{this, "_bingoBallContainer"};
    Wired<Label> _pointForNextBingoBall{this, "_pointForNextBingoBall"};
    Wired<Button> _bingoCardButton{this, "_bingoCardButton"};
};
