#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "framework/appbase/FadeModuleBase.h"
#include "framework/popup/PopupText.h"

// The strip at the top left of the standard screens, beside the back button: where the player is, and a button for
// the tips of the current screen if it has any.
class TitleHeaderModule : public FadeModuleBase {
public:
    Task<> OnChangeSceneAsync() override;
    void OnChangeSceneFailed() override { _coming.reset(); }

    // Each is a text or a CommonTextType. They stay until a screen sets others, and has come itself.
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
    // Those of the next screen, for as long as the former one still stands.
    std::optional<Words> _coming;
};
