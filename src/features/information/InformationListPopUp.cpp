#include "features/information/InformationListPopUp.h"

#include "engine/layout/Clone.h"
#include "features/home/HomePresenter.h"
#include "features/information/InformationListCell.h"
#include "features/information/InformationSaveData.h"
#include "net/ApiClient.h"
#include "shared/api/IHomeService.h"

REGISTER_COMPONENT(InformationListPopUp, QZVPopupContentBase);

Task<> InformationListPopUp::ShowAsync()
{
    SetTitle(CommonTextType::Information);
    OnHide.Add(Owner::Program(), HomePresenter::RefreshIfShown);
    const auto fetching = ApiClient::Create<Shared::Services::IHomeService>().GetAllInformationAsync();
    co_await AddCloseButtonAsync("關閉");
    co_await QZVPopupContentBase::ShowAsync();

    const auto notices = co_await fetching;
    InformationSaveData::Load().RemoveOld(notices);
    _emptyMessage->SetActive(notices.empty());
    for (const auto& notice : notices) {
        const auto cell = Clone(_cellTemplate);
        cell->GetNode()->SetActive(true);
        cell->UpdateData(notice);
        cell->OnLoadScene.Add(this, [this] { HideAsync().Forget(); });
    }
}
