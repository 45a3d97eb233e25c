#include "app/header/BackButtonModule.h"

#include "app/links/GoHome.h"
#include "app/tutorial/TutorialManager.h"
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
    return {};
}

Task<> BackButtonModule::OnChangeSceneAsync()
{
    _wasInteractable = Interactable();
    _wasShown = _button->GetNode()->IsActive();
    _formerListeners = std::exchange(_button->OnClick, Event<>());

    _button->GetNode()->SetActive(true);
    SetInteractable(!TutorialManager::IsTutorial());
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
