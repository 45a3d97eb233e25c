#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class InputField;

class JoinPrivateRoomPopup : public QZVPopupContentBase {
public:
    Task<> ShowAsync() override;

private:
    Wired<InputField> _keyInput{this, "_keyInput"};
};
