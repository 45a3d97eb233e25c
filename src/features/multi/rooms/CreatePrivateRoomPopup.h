#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

struct EventMaster;
class InputField;
class MultiRoomSelectCell;

namespace Engine {
class Label;
}

// Creates a private room, which others can enter with its key.
class CreatePrivateRoomPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;
    Task<> ShowAsync(int roomId, const EventMaster* eventMaster);

private:
    Wired<InputField> _commentInput{this, "_commentInput"};
    Wired<MultiRoomSelectCell> _roomCell{this, "_roomCell"};
    Wired<Label> _fairUseText{this, "_fairUseText"};
};
