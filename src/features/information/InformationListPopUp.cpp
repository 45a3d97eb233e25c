#include "features/information/InformationListPopUp.h"

#include "app/home/HomeNews.h"
#include "features/information/InformationListView.h"
#include "features/information/InformationSaveData.h"
#include "net/ApiClient.h"
#include "shared/api/IHomeService.h"
#include "ui/tabs/ScrollToggleExtensions.h"
#include "ui/tabs/Tab.h"
#include "ui/tabs/ToggleExtensions.h"

REGISTER_COMPONENT(InformationListPopUp, QZVPopupContentBase);

Task<> InformationListPopUp::ShowAsync()
{
    SetTitle(CommonTextType::Information);
    OnHide.Add(Owner::Program(), [] { HomeNews::Refresh(); });
    const auto toggles = _tab->Create<InformationListMode>();
    const auto refill = ScrollToggleExtensions::Bind(toggles, Ref<InformationListView>(_view));
    auto fetching = ApiClient::Create<Shared::Services::IHomeService>().GetAllInformationAsync();
    co_await AddCloseButtonAsync();
    co_await QZVPopupContentBase::ShowAsync();

    std::vector<Shared::Objects::Information> notices = co_await std::move(fetching);
    InformationSaveData::Load().RemoveOld(notices);
    _model.emplace(std::move(notices));
    for (const Ref<InformationListView>& view : {Ref(_view), Ref(_bannerView)}) {
        view->Initialize();
        view->OnRead.Add(this, [this] { UpdateBadges(); });
        view->OnLoadScene.Add(this, [this] { HideAsync().Forget(); });
    }
    UpdateBadges();
    ToggleExtensions::OnSelectChanged(toggles).Subscribe(this, [this, refill](int tab) {
        const auto mode = static_cast<InformationListMode>(tab);
        _view->SetActive(mode != InformationListMode::Contents);
        _bannerView->SetActive(mode == InformationListMode::Contents);
        if (mode == InformationListMode::Contents)
            ShowBanners();
        else
            refill(_model->GetFilteredInformation(mode), tab);
    });
}

// Shows the tab Contents. Its banners already tell everything, so all notices on this tab count as read as soon as they
// are shown.
void InformationListPopUp::ShowBanners()
{
    auto notices = _model->GetFilteredInformation(InformationListMode::Contents);
    InformationSaveData::Load().MarkAsRead(notices);
    UpdateBadges();
    _bannerView->SetList(std::move(notices), _bannerView->GetContentPosition());
}

void InformationListPopUp::UpdateBadges()
{
    const auto readMarks = InformationSaveData::Load();
    for (const InformationListMode mode : EnumValues<InformationListMode>()) {
        const auto notices = _model->GetFilteredInformation(mode);
        const bool isAllRead =
            std::ranges::all_of(notices, [&](const auto& notice) { return readMarks.IsRead(notice); });
        _newBadges[static_cast<int>(mode)]->SetActive(!isAllRead);
    }
}
