#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "framework/appbase/FadeModuleBase.h"
#include "framework/popup/PopupText.h"

// The strip at the top left of the standard screens, next to the back button. It shows the name of the current screen,
// and a button for the screen's tips if there are any.
class TitleHeaderModule : public FadeModuleBase {
public:
    Task<> OnChangeSceneAsync() override;
    void OnChangeSceneFailed() override { _coming.reset(); }

    // Sets the two texts of the header, which can also be given as values of CommonTextType. While a screen is being
    // opened, the old texts stay visible. The new texts stay until another screen sets its own texts.
    void UpdateData(PopupText categoryName, PopupText sceneName);

protected:
    void OnStart() override;

private:
    struct Words {
        std::string CategoryName;
        std::string SceneName;
    };

    void Show(const Words& words);
    void OfferTipsOf(Ref<QZVModuleBase> screen);

    Wired<Label> _categoryText{this, "_categoryText"};
    Wired<Label> _sceneNameText{this, "_sceneNameText"};
    Wired<Button> _tipsButton{this, "_tipsButton"};
    std::string _tipsPathFormat;
    // While another screen is being opened, contains the texts for that screen. Empty at all other times.
    std::optional<Words> _coming;
};
