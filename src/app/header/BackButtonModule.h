#pragma once

#include "engine/streams/Event.h"
#include "framework/appbase/FadeModuleBase.h"

namespace Engine {
class Button;
}

// The back button that the standard screens share. The back key presses it when nothing newer claims the key.
class BackButtonModule : public FadeModuleBase {
public:
    // Back one screen, or home when there is no way back.
    static void CheckAndBack();

    Task<> InitializeAsync() override;
    Task<> OnChangeSceneAsync() override;
    void OnChangeSceneFailed() override;

    Ref<Button> GetButton() const { return _button; }
    bool Interactable() const;
    void SetInteractable(bool interactable);
    // Until the next screen.
    void Hide();
    // Removes all listeners, the sound and the going back too, for the screen to add its own.
    Event<>& OnClickInScene();

private:
    Wired<Button> _button{this, "_button"};
    // What the shown screen had set, for as long as the next one may still fail.
    Event<> _formerListeners;
    bool _wasInteractable = true;
    bool _wasShown = true;
    // For the coming screen, which may yet decide for itself.
    bool _isHeldByTutorial = false;
};
