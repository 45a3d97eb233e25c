#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

namespace Engine {
class Label;
}

// Shows a new transfer code with its password, for the one time that the player can see them, and copies them.
class TransferCodeIssuedPopup : public QZVPopupContentBase {
public:
    // Done when it has opened.
    Task<> ShowAsync(std::string transferCode, std::string password);

protected:
    struct Wording {
        PopupText Title;
        PopupText CopyFormat; // takes code and password
        PopupText CopiedTitle;
        PopupText CopiedMessage;
    };

    virtual Wording GetWording() const;

private:
    using QZVPopupContentBase::ShowAsync;

    Wired<Label> _transferCode{this, "_transferCode"};
    Wired<Label> _password{this, "_password"};
    Wired<Button> _copyCodeButton{this, "_copyCodeButton"};
};

// The same in English, for a code that is meant for the English edition.
class MigrationCodeIssuedPopup : public TransferCodeIssuedPopup {
protected:
    Wording GetWording() const override;
};
