#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "framework/appbase/FadeModuleBase.h"
#include "shared/services/EventData.h"

class BingoBallContainer;
struct EventMaster;

// Shows the bingo balls that a live has drawn, and the points collected for the next ball.
class LiveResultEventBingoModule : public FadeModuleBase {
public:
    // If the live has drawn balls, opens the bingo card, which shows the draw. The task then ends when the player has
    // closed the card. With `isSeen`, the card is not opened.
    Task<> InitializeAsync(const EventMaster* event, Shared::Services::EventBingoData data, bool isSeen);

private:
    using FadeModuleBase::InitializeAsync;

    Wired<BingoBallContainer> _bingoBallContainer{this, "_bingoBallContainer"};
    Wired<Label> _pointForNextBingoBall{this, "_pointForNextBingoBall"};
    Wired<Button> _bingoCardButton{this, "_bingoCardButton"};
};
