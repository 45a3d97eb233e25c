#include "features/options/MultiTabOptionPopup.h"

#include "core/Json.h"
#include "engine/widgets/ScrollView.h"
#include "framework/appbase/Option.h"
#include "framework/popup/elements/ButtonElement.h"
#include "ui/tabs/ScrollToggleExtensions.h"
#include "ui/tabs/Tab.h"
#include "ui/tabs/ToggleExtensions.h"

REGISTER_COMPONENT(MultiTabOptionPopup, QZVPopupContentBase);

Task<> MultiTabOptionPopup::ShowAsync()
{
    const auto tabs = _tab->Create(*_tabNames);
    ToggleExtensions::SetTabContent(tabs, _tabContents);
    ScrollToggleExtensions::Bind(tabs, _scrollRect->Content(), _scrollRect);
    co_await PrepareAsync(InitializePanelsAsync());

    co_await AddCancelButtonAsync();
    const auto apply = co_await AddCloseButtonAsync(CommonTextType::Apply, true);
    apply->GetButton()->OnClick.Add(this, [this] {
        Apply();
        _isApplied = true;
        Option::ValidateAndSaveAsync().RunInBackground();
    });

    _initOption = ToJson(Option::Current());
    co_await QZVPopupContentBase::ShowAsync();
}

// Drops the changes unless they have been applied. This is done here because a link may lead to another screen without
// a press on the cancel button. Volumes and the display change as soon as the player moves their controls, so they have
// to be set back as well.
void MultiTabOptionPopup::OnDestroy()
{
    if (_isApplied)
        return;
    Option::Discard();
    Option::Current().ApplyVolumes();
    Option::Current().ApplyOutGameDisplaySetting();
}

void MultiTabOptionPopup::Apply()
{
    for (const Ref<OptionPanelBase>& panel : _panels)
        panel->Save();
}

bool MultiTabOptionPopup::IsChangeSettingValue() const
{
    return ToJson(Option::Current()) != _initOption;
}

Task<> MultiTabOptionPopup::InitializePanelsAsync()
{
    std::vector<Task<>> pages;
    for (const Ref<OptionPanelBase>& panel : _panels)
        pages.push_back(panel->InitializeAsync());
    return WhenAll(std::move(pages));
}
