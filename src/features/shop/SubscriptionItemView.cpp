#include "features/shop/SubscriptionItemView.h"

#include "framework/appbase/LongTextPopup.h"
#include "master/items/RewardMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/DateTexts.h"
#include "shared/helpers/DateTimeHelper.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/items/RewardIcon.h"

using Shared::Services::SubscriptionPurchaseItem;

REGISTER_COMPONENT(SubscriptionItemView);

void SubscriptionItemView::SetData(const SubscriptionPurchaseItem& item)
{
    ShowTexture(item.ImagePath(), _image);
    _name->SetText(item.Name);
    _price->SetText(Format(CommonTextType::MonthlyCharge, item.Price));
    LongTextPopup::SetFileTrigger(_attentionButton->OnClick, CommonTextType::Attentions,
                                  Format("subscription_attention_{0}", item.Id));
    LongTextPopup::SetFileTrigger(_detailButton->OnClick, CommonTextType::Detail,
                                  Format("subscription_detail_{0}", item.Id));
    ShowCountBonus(item);
    _subscribedObject->SetActive(false);
    _purchaseButton->SetInteractable(false);
}

void SubscriptionItemView::ShowCountBonus(const SubscriptionPurchaseItem& item)
{
    // The bonus can be missing from the tables, when their last update could not be downloaded.
    const RewardMaster* bonus = item.NextRewardId > 0 ? RewardMaster::GetOrDefault(item.NextRewardId) : nullptr;
    _countBonusIcon->GetNode()->Parent()->SetActive(bonus != nullptr);
    if (!bonus)
        return;
    Shared::Objects::Reward reward = bonus->ToReward();
    reward.NeedsPrefixFreeDiamond = true;
    _countBonusIcon->SetIconAsync(reward).Forget();
    _countBonusCountText->SetText(Format(CommonTextType::CanGetAfterPurchasingXTimes, item.RewardRestCount));
    _countBonusRewardText->SetText(reward.NameAndNum());
}

void SubscriptionItemView::SetExpireAt(std::optional<Date> expireAt)
{
    const bool isSubscribed = expireAt > DateTimeHelper::Now();
    _subscribedObject->SetActive(isSubscribed);
    _purchaseButton->SetInteractable(!isSubscribed);
    if (isSubscribed)
        _expireAtText->SetText(DateTexts::ValidUntil(*expireAt));
}
