#include "app/header/BackButtonModule.h"

#include "app/links/GoHome.h"
#include "app/tutorial/TutorialManager.h"
#include "engine/scene/Scenes.h"
#include "engine/widgets/Button.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"

REGISTER_COMPONENT(BackButtonModule, FadeModuleBase);

void BackButtonModule::CheckAndBack()
{
    (SceneManager::CanBack() ? SceneManager::BackAsync() : GoHomeAsync()).Forget();
}

Task<> BackButtonModule::InitializeAsync()
{
    AndroidBackKey::RegisterClickCallback(_button);
    // During a tutorial, the button is disabled while a screen opens. If the tutorial does not lead through the new
    // screen, enables the button, so that the player can go back.
    SceneManager::OnOpened.Add(this, [this](Ref<Orvel::Scene::IModule> screen) {
        if (std::exchange(_isHeldByTutorial, false)
            && !TutorialManager::LeadsThrough(SceneOf(screen->HostObject())->Name()))
            SetInteractable(true);
    });
    return {};
}

Task<> BackButtonModule::OnChangeSceneAsync()
{
    _wasInteractable = Interactable();
    _wasShown = _button->GetNode()->IsActive();
    _formerListeners = std::exchange(_button->OnClick, Event<>());

    _button->GetNode()->SetActive(true);
    _isHeldByTutorial = TutorialManager::IsTutorial();
    _button->SetInteractable(!_isHeldByTutorial);
    OnPress(this, _button, CheckAndBack, OutgameSE::PrevButton);
    return {};
}

void BackButtonModule::OnChangeSceneFailed()
{
    _button->OnClick = std::exchange(_formerListeners, Event<>());
    SetInteractable(_wasInteractable);
    _button->GetNode()->SetActive(_wasShown);
}

bool BackButtonModule::Interactable() const
{
    return _button->Interactable();
}

void BackButtonModule::SetInteractable(bool interactable)
{
    _isHeldByTutorial = false;
    _button->SetInteractable(interactable);
}

void BackButtonModule::Hide()
{
    _button->GetNode()->SetActive(false);
}

Event<>& BackButtonModule::OnClickInScene()
{
    _button->OnClick.RemoveAll();
    return _button->OnClick;
}
