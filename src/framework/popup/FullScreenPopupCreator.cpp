#include "framework/popup/FullScreenPopupCreator.h"

#include "engine/layout/Layouts.h"
#include "framework/input/InputBlockController.h"
#include "framework/popup/FullScreenPopup.h"
#include "framework/popup/PopupLifetime.h"

Task<Ref<FullScreenPopupContentBase>> FullScreenPopupCreator::CreateAsync(Type content)
{
    const auto block = InputBlockController::BlockWithUsing();
    const auto frameLayout = co_await Layouts::LoadAsync<FullScreenPopup>("Popup/FullScreenPopup");
    const auto contentLayout =
        co_await Layouts::LoadAsync<FullScreenPopupContentBase>("Popup/Content/" + content.Name());
    co_return MakeFramed(frameLayout, contentLayout);
}
