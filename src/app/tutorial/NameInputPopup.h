#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class InputField;

// Asks a new player for a name, and stays until the server has accepted one.
class NameInputPopup : public QZVPopupContentBase {
public:
    // Done when the popup has gone.
    Task<> ShowAsync() override;

private:
    Task<> OpenAsync();
    Task<> SubmitAsync();

    Wired<InputField> _inputField{this, "_inputField"};
};
