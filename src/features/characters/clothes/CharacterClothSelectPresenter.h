#pragma once

#include "engine/canvas/CanvasGroup.h"
#include "features/characters/CharacterSceneBase.h"
#include "features/characters/clothes/Wardrobe.h"

class CharacterAbstractView;
class CharacterBackgroundView;
class CharacterModule;
class ClothSelectView;
struct CharacterClothSelectListContext;

namespace Engine {
class Button;
class Canvas;
} // namespace Engine

// A character tries on the costumes of their cards, and wears one of them from then on. The screen can be turned
// upright to see them whole.
class CharacterClothSelectPresenter : public CharacterSceneBase {
public:
    Task<> OpenAsync() override;
    Task<> CloseAsync() override;

protected:
    Task<> InitializeInternalAsync() override;
    BackgroundModule::Mode BackgroundMode() const override { return BackgroundModule::Mode::Texture; }
    std::string BackgroundTexturePath() const override { return "adv/ondemand/background/bg_adv_10290.jpg"; }
    void Update() override;

private:
    enum class Reset { Keep, BackToLandscape };

    void InitializeView(Ref<ClothSelectView> view);
    // After every change.
    void UpdateView();
    // After the screen has turned.
    void UpdateScreenView();
    void SwitchCommonUI(bool isShow);
    std::vector<Ref<CanvasGroup>> HeaderGroups() const;

    Task<> ShowCharacterAsync();
    Task<> TryOnAsync(Ref<ClothSelectView> view, int cardId);
    Task<> ConfirmClothAsync();
    Task<> RotateAsync();
    Task<> SwitchUIAsync(bool isShow);
    // True when the screen may be left. A costume that could be worn is not given up unasked.
    Task<bool> ConfirmLoadSceneAsync(Reset reset);
    Task<> LeaveAsync();

    ModuleField<CharacterModule> _characterModule{this, "_characterModule"};
    Wired<CanvasGroup> _noSafeArea{this, "_noSafeArea"};
    Wired<CanvasGroup> _safeAreaCanvasGroup{this, "_safeAreaCanvasGroup"};
    Wired<ClothSelectView[]> _clothSelectViews{this, "_clothSelectViews"};
    Wired<CharacterAbstractView> _characterAbstractView{this, "_characterAbstractView"};
    Wired<CharacterBackgroundView> _backgroundView{this, "_backgroundView"};
    Wired<Button[]> _characterSelectButton{this, "_characterSelectButton"};
    Wired<Button> _portraitBackButton{this, "_portraitBackButton"};
    Wired<Button[]> _showUIButtons{this, "_showUIButtons"};
    Wired<Canvas> _canvasScaler{this, "_canvasScaler"};
    // What is there only while the screen lies, and only while it stands.
    Wired<Node> _landScapeView{this, "_landScapeView"};
    Wired<Node> _portraitView{this, "_portraitView"};

    std::shared_ptr<CharacterClothSelectListContext> _listContext;
    std::optional<Wardrobe> _wardrobe;
    std::size_t _pose = 0; // how the screen is held: the place in the lists of views and of buttons
};
