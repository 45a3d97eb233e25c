#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class InputField;

// Asks a new player for a name. It stays open until the server has accepted a name.
class NameInputPopup : public QZVPopupContentBase {
public:
    // The task ends when the popup has closed.
    Task<> ShowAsync() override;

private:
    Task<> OpenAsync();
    Task<> SubmitAsync();

    Wired<InputField> _inputField{this, "_inputField"};
};
