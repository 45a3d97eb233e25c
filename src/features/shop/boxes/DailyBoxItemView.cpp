#include "features/shop/boxes/DailyBoxItemView.h"

#include "features/shop/ConsumableIAPManager.h"
#include "framework/appbase/LongTextPopup.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/DateTexts.h"
#include "shared/helpers/DateTimeHelper.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(DailyBoxItemView);

void DailyBoxItemView::SetData(const Shared::Services::ConsumablePurchaseItem& item)
{
    ShowTexture(item.ImagePath(), _image);
    _name->SetText(item.Name);
    _price->SetText(Format("${0}", item.Price));
    LongTextPopup::SetFileTrigger(_attentionButton->OnClick, CommonTextType::Attentions,
                                  Format("dailybox_attention_{0}", item.Id));
    LongTextPopup::SetFileTrigger(_detailButton->OnClick, CommonTextType::Detail,
                                  Format("dailybox_detail_{0}", item.Id));
}

void DailyBoxItemView::SetExpireAt(std::optional<Date> expireAt)
{
    constexpr float CountdownSeconds = 0.5f;

    _countdown.Stop();
    const bool isRunning = expireAt > DateTimeHelper::Now();
    _purchaseButtonText->SetText(GetText(isRunning ? CommonTextType::ContinuePurchase : CommonTextType::DoPurchase));
    _nextPurchasableTimeText->GetNode()->Parent()->SetActive(isRunning);
    if (!isRunning)
        return ShowPurchasable(false, true);

    const std::string end = DateTexts::ValidUntil(*expireAt);
    _expireAtOfPurchasedObjText->SetText(end);
    _expireAtOfPurchaseButtonText->SetText(end);
    _countdown = Every(this, CountdownSeconds, [this, end = *expireAt] { ShowRunning(end); }, Begin::Now);
}

void DailyBoxItemView::ShowRunning(Date expireAt)
{
    if (expireAt <= DateTimeHelper::Now())
        return SetExpireAt(expireAt);
    const Date renewal = expireAt.AddDays(-ConsumableIAPManager::DailyBoxFirstAlertLeftDay);
    const bool canRenew = renewal <= DateTimeHelper::Now();
    ShowPurchasable(true, canRenew);
    _nextPurchasableTimeText->SetText(canRenew ? GetText(CommonTextType::ContinuePurchaseAvailable)
                                               : Format(CommonTextType::ContinuePurchaseAvailableAfterTime,
                                                        DateTimeHelper::GetRemainString(renewal)));
}

void DailyBoxItemView::ShowPurchasable(bool isHeld, bool canPurchase)
{
    _purchaseButton->SetInteractable(canPurchase);
    _expireAtOfPurchaseButtonText->SetActive(isHeld && canPurchase);
    _price->SetActive(!isHeld || !canPurchase);
    _purchasedObject->SetActive(isHeld && !canPurchase);
}
