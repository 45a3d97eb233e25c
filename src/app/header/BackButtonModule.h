#pragma once

#include "engine/streams/Event.h"
#include "framework/appbase/FadeModuleBase.h"

namespace Engine {
class Button;
}

// The back button of the standard screens. The back key has the same effect, unless something that was opened later
// handles the key.
class BackButtonModule : public FadeModuleBase {
public:
    // Goes back to the previous screen, or to the home screen if there is none.
    static void CheckAndBack();

    Task<> InitializeAsync() override;
    Task<> OnChangeSceneAsync() override;
    void OnChangeSceneFailed() override;

    Ref<Button> GetButton() const { return _button; }
    bool Interactable() const;
    void SetInteractable(bool interactable);
    // Hides the button until the next screen opens.
    void Hide();
    // Returns the click event, so that the screen can add handlers of its own. This call also removes the normal
    // handlers, which play the sound and go back. They come back when the next screen opens.
    Event<>& OnClickInScene();

private:
    Wired<Button> _button{this, "_button"};
    // The handlers and the state that the button had before the change of screens. They are restored if the new screen
    // fails to open.
    Event<> _formerListeners;
    bool _wasInteractable = true;
    bool _wasShown = true;
    // Whether the button is disabled because another screen is opening during a tutorial. If the new screen calls
    // SetInteractable(), the flag becomes false, and the button keeps the state that the screen has chosen.
    bool _isHeldByTutorial = false;
};
