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
    void OnChangeSceneFailed() override;

    // Each is a text or a CommonTextType. They stay until a screen sets others.
    void UpdateData(PopupText categoryName, PopupText sceneName);
    // Until the next screen.
    void Hide() { _strip->SetActive(false); }

protected:
    void OnStart() override;

private:
    void OfferTipsOf(Ref<QZVModuleBase> screen);

    Wired<Node> _strip{this, "_strip"};
    Wired<Label> _categoryText{this, "_categoryText"};
    Wired<Label> _sceneNameText{this, "_sceneNameText"};
    Wired<Button> _tipsButton{this, "_tipsButton"};
    std::string _tipsPathFormat;
    // As the former screen had it.
    bool _wasShown = true;
    std::string _formerCategoryName;
    std::string _formerSceneName;
};
