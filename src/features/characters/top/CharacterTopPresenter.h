#pragma once

#include "engine/widgets/Button.h"
#include "features/characters/CharacterSceneBase.h"
#include "ui/gestures/SwipeDetector.h"

class CharacterBackgroundView;
class CharacterModule;
class CharacterTopView;

// The main screen of one character, which leads to all other screens about the character. A swipe shows the next member
// of the band.
class CharacterTopPresenter : public CharacterSceneBase {
public:
    // Opens the screen, and begins a new visit.
    static Task<> LoadAsync(const CharacterMaster* character);

    Task<> OpenAsync() override;

protected:
    Task<> InitializeInternalAsync() override;

private:
    void BindButtons();
    void GoBack() const;
    void ShiftCharacter(SwipeDetector::Direction direction);

    ModuleField<CharacterModule> _characterModule{this, "_characterModule"};
    Wired<CharacterBackgroundView> _backgroundView{this, "_backgroundView"};
    Wired<CharacterTopView> _view{this, "_view"};
    Wired<Button> _characterSelectButton{this, "_characterSelectButton"};
};
