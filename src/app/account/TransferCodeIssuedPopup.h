#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

namespace Engine {
class Label;
}

// Shows a new transfer code with its password, and can copy both to the clipboard. There is no way to see them again
// later.
class TransferCodeIssuedPopup : public QZVPopupContentBase {
public:
    // The task ends when the popup has opened.
    Task<> ShowAsync(std::string transferCode, std::string password);

protected:
    struct Wording {
        PopupText Title;
        PopupText CopyFormat; // {0} is the code, {1} the password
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

// The English version of the popup, for a code that is used in the English edition of the game.
class MigrationCodeIssuedPopup : public TransferCodeIssuedPopup {
protected:
    Wording GetWording() const override;
};
