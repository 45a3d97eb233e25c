#pragma once

#include "app/tutorial/TutorialManager.h"
#include "engine/widgets/Button.h"

// A button of a module that screens share, and that each of them may lock for its own time.
class SharedButton {
public:
    SharedButton(FieldHolder* holder, const char* name) : _button(holder, name) {}

    Button* operator->() const { return &*_button; }
    Ref<Button> Get() const { return _button; }

    // Every screen begins with it open, except in a tutorial.
    void ResetForNextScreen()
    {
        _wasInteractable = _button->Interactable();
        _button->SetInteractable(!TutorialManager::IsTutorial());
    }

    // The next screen has failed, and the former one stays.
    void Restore() const { _button->SetInteractable(_wasInteractable); }

private:
    Wired<Button> _button;
    bool _wasInteractable = true;
};
