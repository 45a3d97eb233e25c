#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

// The title screen's menu: what a player may need before logging in.
class TitleMenuPopup : public QZVPopupContentBase {
public:
    static constexpr const char* SurveyUrlKey = "review-survey";

    // Done when it has closed again.
    Task<> ShowAsync() override;

    // Nothing while the server names no survey.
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
