#include "app/links/LinkTargets.h"
#include "framework/appbase/SimplePopup.h"

namespace {

// Handles links of the form popup:SimplePopup,MESSAGE,TITLE,BUTTON. TITLE and BUTTON are optional.
Task<> ShowMessageAsync(Ref<Component> content, LinkItems items)
{
    const auto popup = content.As<SimplePopup>();
    co_await popup->AddTextAsync(items.Text(1).value_or(""));
    if (const auto title = items.Text(2))
        popup->SetTitle(*title);
    co_await popup->AddCloseButtonAsync(items.Text(3).value_or("關閉"));
    co_await popup->ShowAsync();
}

const PopupLink simplePopupLink("SimplePopup", ShowMessageAsync);

} // namespace
