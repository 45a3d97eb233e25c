#include "features/events/slot/SlotRewardListPopup.h"

#include "engine/graphics/TextureImage.h"
#include "engine/layout/CloneShown.h"
#include "master/events/SlotMasters.h"
#include "shared/objects/Card.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/items/RewardIcon.h"

using Shared::Objects::Card;

// One prize in the list, with the pictures on the reels that bring it.
class SlotRewardListPopupPanelCell : public Component {
public:
    void Initialize(const SlotRewardMaster* reward)
    {
        const bool isMiss = reward->EffectId == SlotEffectMaster::Miss;
        _badMessageObj->SetActive(isMiss);
        _reelParent->SetActive(!isMiss);
        for (const Ref<TextureImage>& icon : _reelIcons)
            ShowTexture(FaceOf(reward), icon, LoadingLook::Transparent);
        const bool isJackpot = reward->EffectId == SlotEffectMaster::Jackpot;
        _rewardIcon
            ->SetIconAsync({RewardCategory::Stock, reward->StockPrimaryKey, reward->Amount}, false,
                           /*hideStockNum*/ isJackpot)
            .Forget();
        _richRewardNumText->SetActive(isJackpot);
        _richRewardNumText->SetText(fmt::format("x{}", reward->Amount));
    }

private:
    static TextureTask FaceOf(const SlotRewardMaster* reward)
    {
        return reward->CardId > 0
                   ? Card{.Id = reward->CardId}.LoadIconImageAsync(Shared::Objects::CardIconTextureSize::Normal)
                   : reward->Stock()->GetTextureAsync();
    }

    Wired<TextureImage[]> _reelIcons{this, "_reelIcons"};
    Wired<Node> _reelParent{this, "_reelParent"};
    Wired<RewardIcon> _rewardIcon{this, "_rewardIcon"};
    Wired<Node> _badMessageObj{this, "_badMessageObj"};
    Wired<Label> _richRewardNumText{this, "_richRewardNumText"};
};

class SlotRewardListPopupPanel : public Component {
public:
    void Initialize(const std::vector<const SlotRewardMaster*>& rewards)
    {
        for (const SlotRewardMaster* reward : rewards) {
            const auto cell = CloneShown(_baseCell, _container);
            cell->Initialize(reward);
        }
    }

private:
    Wired<Node> _container{this, "_container"};
    Wired<SlotRewardListPopupPanelCell> _baseCell{this, "_baseCell"};
};

REGISTER_COMPONENT(SlotRewardListPopupPanelCell);
REGISTER_COMPONENT(SlotRewardListPopupPanel);
REGISTER_COMPONENT(SlotRewardListPopup, QZVPopupContentBase);

Task<> SlotRewardListPopup::ShowAsync()
{
    SetTitle(CommonTextType::SlotRewardList);
    for (int index = 0; index < _panels.Count(); ++index) {
        auto rewards = SlotRewardMaster::Where(
            [index](const SlotRewardMaster* row) { return row->EffectId == index + 1 && row->ChanceTimeRate == 0; });
        std::ranges::sort(rewards, {}, [](const auto* row) { return std::pair(row->NormalRate, row->Id); });
        _panels[index]->Initialize(rewards);
    }
    co_await AddCloseButtonAsync();
    co_await QZVPopupContentBase::ShowAsync();
}
