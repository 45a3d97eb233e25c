#include "framework/popup/PopupCreator.h"

#include "engine/layout/Layouts.h"
#include "framework/input/InputBlockController.h"
#include "framework/popup/Popup.h"
#include "framework/popup/PopupLifetime.h"

namespace Orvel::Popup {

Task<Ref<PopupContentBase>> PopupCreator::CreateAsync(Type content)
{
    const auto block = InputBlockController::BlockWithUsing();
    const auto frameLayout = co_await Layouts::LoadAsync<Popup>("Popup/Popup");
    const auto contentLayout = co_await Layouts::LoadAsync<PopupContentBase>("Popup/Content/" + content.Name());
    if (!frameLayout || !contentLayout)
        co_return nullptr;
    co_return MakeFramed(frameLayout, contentLayout);
}

} // namespace Orvel::Popup
