#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class InputField;

// Asks for the key of a private room, and lets the player join this room.
class JoinPrivateRoomPopup : public QZVPopupContentBase {
public:
    Task<> ShowAsync() override;

private:
    Wired<InputField> _keyInput{this, "_keyInput"};
};
