#include "features/stamps/StampSelectModule.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/Rect.h"
#include "features/stamps/StampSelectWindow.h"
#include "framework/input/InputBlockController.h"
#include "framework/popup/PopupContentBase.h"
#include "framework/scene/SceneManager.h"

REGISTER_COMPONENT(StampSelectModule, FadeModuleBase);

Task<Ref<StampSelectModule>> StampSelectModule::LoadAsync(bool autoUnload, bool isButtonInCorner)
{
    const auto place = [isButtonInCorner](Ref<StampSelectModule> picker) {
        if (isButtonInCorner)
            picker->MoveButtonToCorner();
    };
    return SceneManager::LoadModuleAsync<StampSelectModule>(place, autoUnload);
}

Task<Ref<StampSelectModule>> StampSelectModule::LoadOverAsync(Ref<Orvel::Popup::PopupContentBase> dialog)
{
    // The screen below can be seen until the dialog is shown. Input is blocked, so that the player does not press
    // anything there while the picker is loading.
    const auto block = InputBlockController::BlockWithUsing();
    const Ref<StampSelectModule> picker = co_await LoadAsync(true);
    picker->Initialize(true);
    dialog->OnHide.Add(picker.Get(), [picker] { SceneManager::UnloadModuleAsync(picker).Forget(); });
    co_return picker;
}

void StampSelectModule::Initialize(bool isDisplayComment)
{
    _window->Initialize();
    _comment->SetActive(isDisplayComment);
    if (isDisplayComment)
        GetNode()->Get<Canvas>()->SetSortingOrder(AbovePopups);
}

void StampSelectModule::MoveButtonToCorner()
{
    _pickerButton->GetNode()->SetParent(_corner);
    _pickerButton->SetPosition({});
}

const Stream<const StampMaster*>& StampSelectModule::OnSelected() const
{
    return _window->OnSelected();
}

void StampSelectModule::OpenWindow()
{
    _window->Open();
}
