#pragma once

#include "app/tutorial/TutorialManager.h"
#include "engine/widgets/Button.h"

// A button that several screens share. Each screen can disable it for as long as it is open.
class SharedButton {
public:
    SharedButton(FieldHolder* holder, const char* name) : _button(holder, name) {}

    Button* operator->() const { return &*_button; }
    Ref<Button> Get() const { return _button; }

    // Enables the button for the next screen, except in a tutorial.
    void ResetForNextScreen()
    {
        _wasInteractable = _button->Interactable();
        _button->SetInteractable(!TutorialManager::IsTutorial());
    }

    // Call this when the next screen has failed to open: the button is again as the current screen had set it.
    void Restore() const { _button->SetInteractable(_wasInteractable); }

private:
    Wired<Button> _button;
    bool _wasInteractable = true;
};
