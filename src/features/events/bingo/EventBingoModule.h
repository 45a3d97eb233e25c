#pragma once

#include "engine/canvas/CanvasGroup.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "framework/appbase/FadeModuleBase.h"

class EventCommonButtonsView;
class LoopText;
struct EventMaster;
namespace Shared::Services {
struct EventBingoData;
}

// What a bingo event adds to its main screen: buttons that lead to its lives and to the player's bingo card.
class EventBingoModule : public FadeModuleBase {
public:
    using FadeModuleBase::InitializeAsync;
    Task<> InitializeAsync(std::shared_ptr<Shared::Services::EventBingoData> data, const EventMaster* master,
                           Ref<EventCommonButtonsView> buttonContainer);
    Task<> OpenAsync() override;

private:
    Task<> OpenCardAsync(const EventMaster* master);
    // Tells the player what a complete card brings. The notice disappears after a while, or when the player taps it.
    Task<> ShowNoticeAsync();
    Task<> HideNoticeAsync();

    Wired<Button> _bingoCardButton{this, "_bingoCardButton"};
    Wired<LoopText> _completeRewardText{this, "_completeRewardText"};
    Wired<CanvasGroup> _canvasRewardText{this, "_canvasRewardText"};
    Wired<Button> _buttonBalloonPanel{this, "_buttonBalloonPanel"};
    Wired<Label> _textCurrentCardNum{this, "_textCurrentCardNum"};
    Wired<Button> _freeLiveButton{this, "_freeLiveButton"};
    Wired<Button> _battleLiveButton{this, "_battleLiveButton"};
};
