#pragma once

#include "features/multi/rooms/MultiMatchingPresenter.h"
#include "shared/services/MatchingRecords.h"

namespace Engine {
class Button;
class Label;
} // namespace Engine

// The screen of a private room, which others enter with its key. Players wait here, and come back after each live. The
// owner can open the room to strangers, or start a live, in which computer players take the free places.
class PrivateMultiMatchingPresenter : public MultiMatchingPresenter {
public:
    using MultiMatchingPresenter::InitializeAsync;
    Task<> InitializeAsync(Shared::Services::PrivateRoomRequest request);
    Task<> InitializeAsync(std::string key);

private:
    Task<> InvokeInitializeAsync(std::function<Task<>()> connectRoom);
    Task<> EnterAsync(std::function<Task<>()> connectRoom);
    void ConnectButtons();
    void UpdateView();
    // Returns the hint that says what the room is waiting for, or how the player can begin.
    std::string HintText() const;
    void UpdateRoomKey();
    Task<> ShareAsync() const;

    Wired<Button> _inviteBotButton{this, "_inviteBotButton"};
    Wired<Button> _shareButton{this, "_shareButton"};
    Wired<Button> _roomOpenButton{this, "_roomOpenButton"};
    Wired<Button> _copyRoomKeyButton{this, "_copyRoomKeyButton"};
    Wired<Button> _showRoomKeyButton{this, "_showRoomKeyButton"};
    Wired<Label> _inviteBotButtonText{this, "_inviteBotButtonText"};
    Wired<Label> _showRoomKeyButtonText{this, "_showRoomKeyButtonText"};
    Wired<Label> _roomKeyText{this, "_roomKeyText"};
    Wired<Label> _commentText{this, "_commentText"};
    Wired<Label> _roomTypeText{this, "_roomTypeText"};
    Wired<Label> _hintText{this, "_hintText"};
    bool _isShowRoomKey = false;
};
