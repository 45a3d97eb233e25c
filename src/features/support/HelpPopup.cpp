#include "features/support/HelpPopup.h"

#include "app/links/LinkTargets.h"
#include "features/support/ArticleBrowser.h"
#include "master/system/HelpMaster.h"

REGISTER_COMPONENT(HelpPopup, FullScreenPopupContentBase);

static const PopupLink helpLink("HelpPopup",
                                [](Ref<Component> page, LinkItems) { return page.As<HelpPopup>()->ShowAsync(); });

Task<> HelpPopup::ShowAsync()
{
    SetTitle(CommonTextType::Help);
    co_await ShowAsync(true);

    std::vector<ArticleBrowser::Article> articles;
    for (const HelpMaster* entry : HelpMaster::GetList())
        articles.push_back({entry->Category()->Name, entry->Title, entry->Content, {}});
    _browser->Show(std::move(articles));
}
