#pragma once

#include "engine/streams/Event.h"
#include "framework/appbase/FadeModuleBase.h"

namespace Engine {
class Button;
}

// The back button that the standard screens share. The back key also presses it, unless something that was opened later
// handles the key.
class BackButtonModule : public FadeModuleBase {
public:
    // Goes back by one screen, or to the home screen if there is no former screen.
    static void CheckAndBack();

    Task<> InitializeAsync() override;
    Task<> OnChangeSceneAsync() override;
    void OnChangeSceneFailed() override;

    Ref<Button> GetButton() const { return _button; }
    bool Interactable() const;
    void SetInteractable(bool interactable);
    // Hides the button until the next screen opens.
    void Hide();
    // Removes everything that happens on a click, including the sound and the going back, so that the screen can add
    // its own handlers.
    Event<>& OnClickInScene();

private:
    Wired<Button> _button{this, "_button"};
    // The state that the current screen has set. It is restored if the next screen fails to open.
    Event<> _formerListeners;
    bool _wasInteractable = true;
    bool _wasShown = true;
    // Whether the button is disabled for the next screen because of a tutorial. False once that screen has set it
    // itself.
    bool _isHeldByTutorial = false;
};
