#pragma once

#include "app/tutorial/TutorialManager.h"
#include "engine/widgets/Button.h"

// A button that is shared by several screens. While a screen is open, it can disable the button.
class SharedButton {
public:
    SharedButton(FieldHolder* holder, const char* name) : _button(holder, name) {}

    Button* operator->() const { return &*_button; }
    Ref<Button> Get() const { return _button; }

    // Call this before the next screen opens. Enables the button, or disables it during a tutorial.
    void ResetForNextScreen()
    {
        _wasInteractable = _button->Interactable();
        _button->SetInteractable(!TutorialManager::IsTutorial());
    }

    // Call this when the next screen has failed to open. The button gets the state back that it had on the current
    // screen.
    void Restore() const { _button->SetInteractable(_wasInteractable); }

private:
    Wired<Button> _button;
    bool _wasInteractable = true;
};
