#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

// The menu of the title screen. It has what players may need before they log in, such as help and the account transfer.
class TitleMenuPopup : public QZVPopupContentBase {
public:
    static constexpr const char* SurveyUrlKey = "review-survey";

    // The task ends when the menu has been closed.
    Task<> ShowAsync() override;

    // Returns the address of the survey, or nothing if the server has no survey at the moment.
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
