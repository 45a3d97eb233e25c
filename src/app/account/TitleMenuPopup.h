#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

// The menu of the title screen. It offers what a player may need before logging in, such as help and the account
// transfer.
class TitleMenuPopup : public QZVPopupContentBase {
public:
    static constexpr const char* SurveyUrlKey = "review-survey";

    // The task completes when the menu has been closed again.
    Task<> ShowAsync() override;

    // Returns the address of the survey; empty while the server offers none.
    static Task<std::optional<std::string>> GetSurveyUrlAsync();

private:
    Task<> OpenAsync();
    Task<> SetUpSurveyAsync();

    Wired<Button> _surveyButton{this, "_surveyButton"};
    Wired<Button> _contactButton{this, "_contactButton"};
    Wired<Button> _licenseButton{this, "_licenseButton"};
    Wired<Button> _transferButton{this, "_transferButton"};
    Wired<Button> _recoveryRequestButton{this, "_recoveryRequestButton"};
};
