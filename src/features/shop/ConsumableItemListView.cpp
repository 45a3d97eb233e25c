#include "features/shop/ConsumableItemListView.h"

#include "framework/appbase/LongTextPopup.h"
#include "framework/popup/OpenPopup.h"
#include "framework/ui/OnPress.h"
#include "master/items/StockMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/DateTimeHelper.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/items/RewardListPopup.h"
#include "ui/items/StockIcon.h"

REGISTER_COMPONENT(ConsumableItemListCell);
REGISTER_COMPONENT(ConsumableItemListView);

void ConsumableItemListCell::OnWake()
{
    if (!_detailButton)
        return;
    OnPress(this, _detailButton,
            [this] { return OpenPopupAsync<LongTextPopup>(CommonTextType::Detail, _item->Description); });
    OnPress(this, _rewardConfirmButton,
            [this] { RewardListPopup::ShowAsync(CommonTextType::PackageContentConfirm, "", _item->Rewards).Forget(); });
}

void ConsumableItemListCell::UpdateData(const ConsumableIAPManager::Item& item)
{
    _item = item;
    _price->SetText(Format("${0}", item->Price));
    _name->SetText(item->Name);
    ShowLimits();

    if (item->SpecialCategory.empty()) {
        _campaignLabel->SetActive(item->IsCampaign);
        _icon->SetIconAsync(StockMaster::PaidDiamondId).Forget();
        _description->SetText(item->Description);
    } else {
        ShowTexture(item->ImagePath(), _image);
        _detailButton->GetNode()->SetActive(!item->Description.empty());
    }
}

void ConsumableItemListCell::ShowLimits()
{
    const std::string reset = DateTimeHelper::GetResetItemDetailString(_item->ResetType, _item->ResetValue);
    _endAt->GetNode()->Parent()->SetActive(!reset.empty() || DateTimeHelper::NeedsRemainString(_item->EndAt));
    _endAt->SetText(reset.empty() ? Format(CommonTextType::EndAt, _item->EndAt.ToString("yy/MM/dd HH:mm")) : reset);

    const int remaining = _item->LimitCount - _item->PurchaseCount;
    _selectButton->SetInteractable(_item->LimitCount == 0 || remaining > 0);
    _remainingNum->GetNode()->Parent()->SetActive(_item->LimitCount > 0);
    _remainingNum->SetText(Format(CommonTextType::RemainingTimes, std::max(remaining, 0)));
}
