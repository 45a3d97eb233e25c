#include "app/account/TransferTabs.h"

#include "ui/tabs/Tab.h"
#include "ui/tabs/ToggleExtensions.h"

Stream<TransferTabs::TabType> TransferTabs::SetUp(Ref<Tab> tab, std::string codeTabText,
                                                  std::vector<Ref<Node>> contents)
{
    const auto toggles = tab->Create({"平台引繼", std::move(codeTabText)});
    ToggleExtensions::ResetToggles(toggles, std::to_underlying(TabType::InputCode));
    ToggleExtensions::SetTabContent(toggles, std::move(contents));
    tab->GetNode()->SetActive(OffersSignIn);
    return ToggleExtensions::OnSelectChanged(toggles).Select([](int index) { return static_cast<TabType>(index); });
}
