#include "features/music/shop/MusicPurchaseBonusButton.h"

#include "master/music/MusicMaster.h"
#include "ui/items/RewardListPopup.h"

REGISTER_COMPONENT(MusicPurchaseBonusButton);

void MusicPurchaseBonusButton::SetData(const MusicMaster* music)
{
    _master = music;
    SetActive(!music->PurchaseBonuses().empty());
}

void MusicPurchaseBonusButton::OnWake()
{
    OnPress(this, _button, [this] {
        RewardListPopup::Rewards rewards;
        for (const RewardMaster* bonus : _master->PurchaseBonuses())
            rewards.push_back(bonus->ToReward());
        return RewardListPopup::ShowAsync(CommonTextType::BonusConfirm, "", rewards);
    });
}
