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

// The fitting room, in which the player chooses a costume for a character. Each card of the character has a costume,
// which several cards may share.
// All costumes can be tried on, but only those of the player's own cards can be confirmed. The screen can be turned to
// portrait, to see the whole figure.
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
    // Shows the current state of the wardrobe. Call it after every change.
    void UpdateView();
    // Adapts the screen to its orientation. Call it after the screen has been turned.
    void UpdateScreenView();
    void SwitchCommonUI(bool isShow);
    std::vector<Ref<CanvasGroup>> HeaderGroups() const;

    Task<> ShowCharacterAsync();
    Task<> TryOnAsync(Ref<ClothSelectView> view, int cardId);
    Task<> ConfirmClothAsync();
    Task<> RotateAsync();
    Task<> SwitchUIAsync(bool isShow);
    // Returns whether the screen may be left. If the costume being tried on could be worn but has not been confirmed,
    // the player is asked first. With Reset::BackToLandscape, the screen is also turned back before this returns true.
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
    Wired<Node> _landScapeView{this, "_landScapeView"};
    Wired<Node> _portraitView{this, "_portraitView"};

    std::shared_ptr<CharacterClothSelectListContext> _listContext;
    std::optional<Wardrobe> _wardrobe;
    std::size_t _pose = 0; // 0 in landscape, 1 in portrait; the index into the arrays of views and buttons
};
