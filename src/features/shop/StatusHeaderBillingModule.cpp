#include "features/shop/StatusHeaderBillingModule.h"

#include "core/Log.h"
#include "features/mileage/MileageHelper.h"
#include "features/mileage/MileageNextRankGauge.h"
#include "features/mileage/MileageTopPopup.h"
#include "framework/popup/OpenPopup.h"
#include "framework/ui/OnPress.h"
#include "master/items/StockMaster.h"
#include "master/missions/MileageMaster.h"
#include "net/filters/StatusPopups.h"
#include "shared/Player.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/items/StockItemOneLineView.h"

REGISTER_COMPONENT(StatusHeaderBillingModule, StatusHeaderModuleBase);

Task<> StatusHeaderBillingModule::InitializeAsync()
{
    // The screen must open even if the server does not send the mileage points, because this header is also above the
    // results of a draw that has been paid for. Only errors that lead to the title screen are passed on. If the server
    // has refused, RequestMileagePointUpdateAsync() has already told the player why.
    if (const auto mileage = co_await Outcome(RequestMileagePointUpdateAsync()); !mileage) {
        const RpcError* refusal = mileage.As<RpcError>();
        if (!refusal)
            Log::Report(mileage.Error());
        else if (LeadsToTitle(*refusal))
            mileage.Rethrow();
    }
    OnPress(this, _mileageButton.Get(), [] { return OpenPopupAsync<MileageTopPopup>(); });
    co_await StatusHeaderModuleBase::InitializeAsync();
}

Task<> StatusHeaderBillingModule::OnChangeSceneAsync()
{
    _mileageButton.ResetForNextScreen();
    return StatusHeaderModuleBase::OnChangeSceneAsync();
}

void StatusHeaderBillingModule::OnChangeSceneFailed()
{
    _mileageButton.Restore();
    StatusHeaderModuleBase::OnChangeSceneFailed();
}

Task<> StatusHeaderBillingModule::RequestMileagePointUpdateAsync()
{
    _point = (co_await MileageHelper::GetMileageStatusAsync()).Point;
    _mileage->SetData(_point);
    _mileageButton->SetActive(true);
}

void StatusHeaderBillingModule::PlayGaugeAnimation(int usePoint)
{
    // If a new month begins while the player watches a draw, the points of the draw belong to the former month. They
    // can then exceed the points of the new month, and the gauge does not grow.
    if (usePoint > _point)
        return;
    _mileage->SetData(_point - usePoint);
    _mileage->PlayGaugeAnimation(_point - usePoint, _point);
}

void StatusHeaderBillingModule::UpdateDiamondText()
{
    StatusHeaderModuleBase::UpdateDiamondText();
    if (Player::Data) {
        _diamondFree->SetAmount(Player::GetFreeDiamondNum());
        _diamondPaid->SetAmount(Player::GetPaidDiamondNum());
    }
    ShowCampaign();
}

void StatusHeaderBillingModule::ShowCampaign()
{
    const CampaignMaster* campaign = CampaignMaster::GetOrDefault(CampaignCategory::Mileage);
    const bool isRunning = campaign && campaign->IsValidTerm();
    _mileageCampaignText->GetNode()->Parent()->SetActive(isRunning);
    if (isRunning)
        _mileageCampaignText->SetText(Format(CommonTextType::MileageCampaginFormat, campaign->EndDate.Month(),
                                             campaign->EndDate.Day(), campaign->Rate));
}

void StatusHeaderBillingModule::RenderRequiredStockItems(const std::vector<int>& stockItemIds)
{
    const bool isDiamond = std::ranges::any_of(stockItemIds, StockMaster::IsDiamond);
    ToggleView(isDiamond);
    if (!isDiamond)
        _stockItemView->Render(stockItemIds, /*showAmount*/ true);
}

void StatusHeaderBillingModule::ToggleView(bool isDiamond)
{
    _diamondAmountView->SetActive(isDiamond);
    _stockItemsAmountView->SetActive(!isDiamond);
}
