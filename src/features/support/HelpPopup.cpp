#include "features/support/HelpPopup.h"

#include "app/links/LinkTargets.h"
#include "app/support/RecoveryRequestPopup.h"
#include "features/support/CategoryCarousel.h"
#include "features/support/SupportPopup.h"
#include "framework/popup/OpenPopup.h"
#include "framework/ui/OnPress.h"

REGISTER_COMPONENT(HelpListCell, ExpandableRow);
REGISTER_COMPONENT(HelpListManager, ExpandableRowList);
REGISTER_COMPONENT(HelpPopup, FullScreenPopupContentBase);

namespace {

const PopupLink helpLink("HelpPopup", [](Ref<Component> page, LinkItems) { return page.As<HelpPopup>()->ShowAsync(); });

// A free function, because a coroutine of the popup would end when the popup closes, before the support opens.
Task<> ChangeToSupportAsync(Ref<HelpPopup> help)
{
    co_await help->HideAsync();
    co_await OpenPopupAsync<SupportPopup>();
}

} // namespace

Task<> HelpPopup::ShowAsync()
{
    SetTitle(CommonTextType::Help);
    OnPress(this, _contactButton, [this] { return ChangeToSupportAsync(this); });
    OnPress(this, _recoveryRequestButton, [] { return OpenPopupAsync<RecoveryRequestPopup>(); });
    co_await ShowAsync(true);

    OrderedMap<std::string, std::vector<const HelpMaster*>> entriesByCategory;
    for (const HelpMaster* entry : HelpMaster::GetList())
        entriesByCategory[entry->Category()->Name].push_back(entry);
    if (entriesByCategory.empty())
        co_return;

    _contactObject->SetActive(false);
    _carousel->SetData(entriesByCategory.Keys());
    _carousel->Jump(0);
    _carousel->OnSelectedChanged().Subscribe(
        this, [this, entries = entriesByCategory.Values()](int category) { _helpList->SetList(entries.at(category)); });
}
