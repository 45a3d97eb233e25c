#include "debug/gallery/ReportingPage.h"
#include "engine/scene/Operation.h"
#include "master/gacha/GachaTableMaster.h"
#include "master/items/StockMaster.h"
#include "ui/items/ConsumeStockPopup.h"
#include "ui/items/RequiredStockList.h"
#include "ui/items/RewardListPopup.h"
#include "ui/items/RewardWithName.h"

namespace {

using Shared::Objects::Card;
using Shared::Objects::Reward;

constexpr int Cassette = 101;
constexpr int Battery = 501;
constexpr int DriftingBox = 601;
constexpr int RarestCard = 114001;
constexpr int Song = 110001;

// Rewards of every category.
std::vector<Reward> SampleRewards()
{
    return {
        {RewardCategory::Stock, StockMaster::FreeDiamondId, 300},
        {RewardCategory::Stock, DriftingBox, 1},
        {RewardCategory::Card, RarestCard, 1},
        {RewardCategory::DuplicateCard, RarestCard, 1},
        {RewardCategory::ClubItem, 1022, 1},
        {RewardCategory::Music, Song, 1},
        {RewardCategory::Stamp, 1, 1},
        {RewardCategory::Honor, 1, 1},
        {RewardCategory::Episode, RarestCard, 1},
        {RewardCategory::Movie, Song, 1},
    };
}

// The gallery page for item icons, prices, and the popups in which the player receives or spends items.
class ItemsPage : public ReportingPage {
    void OnStart() override
    {
        ShowRewards();
        ShowCards();
        _slots[0]->SetIconAsync(GachaRouletteMaster::Get(1), 5).Forget();
        _slots[1]->SetIconAsync(GachaRouletteMaster::Get(3), 5).Forget();
        _named->Render({RewardCategory::Stock, Cassette, 12});
        _price->Add(StockMaster::CoinId, 5000);
        _price->Add(Battery, 8);
        _price->Add(RarestCard, 1, RewardCategory::DuplicateCard);
        _price->Add(Cassette, 10)->ToggleCover(true);
    }

    void ShowRewards()
    {
        const std::vector<Reward> rewards = SampleRewards();
        for (std::size_t index = 0; index < rewards.size(); ++index) {
            const Reward& reward = rewards[index];
            _rewards[index]->SetIconAsync(reward).Forget();
            _rewards[index]->GetNode()->Find<Button>()->GetNode()->SetName(fmt::format("reward{}", index));
            _rewards[index]->OnClick().Add(
                this, [this, reward] { Report(fmt::format("tap: {}", EnumName(reward.Category))); });
        }
    }

    void ShowCards()
    {
        constexpr std::array CardIds{131001, 122001, 143001, RarestCard, 117001};
        for (std::size_t index = 0; index < CardIds.size(); ++index) {
            const bool isGrown = index >= 3;
            const auto card = isGrown ? Card::CreatePerfectCard(CardIds[index], CardIllustType::LimitBreak)
                                      : std::make_shared<Card>(Card{.Id = CardIds[index], .Level = {.Value = 12}});
            _cards[index]->SetDataAsync(card).Forget();
        }
    }

    Task<> ReceiveAsync(std::vector<Reward> rewards)
    {
        co_await RewardListPopup::ShowAsync("獲得報酬", "今晚的工錢，請點收。", std::move(rewards));
        Report("received");
    }

    static std::vector<Reward> EveryStock()
    {
        std::vector<Reward> rewards;
        for (const StockMaster* stock : StockMaster::GetList())
            rewards.push_back({RewardCategory::Stock, stock->Id, static_cast<int>(rewards.size()) + 1});
        return rewards;
    }

    Task<> SpendAsync(int stockId, int consumeNum, int maxConsumeNum)
    {
        const StockMaster* stock = StockMaster::Get(stockId);
        const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<ConsumeStockPopup>();
        const auto [ok, count] =
            co_await popup->ShowAsync({fmt::format("要使用{}嗎？", stock->Name), stock, consumeNum, "確認",
                                       maxConsumeNum > 0 ? "" : "※會優先消耗免費鑽石", maxConsumeNum});
        Report(fmt::format("{}: {}", ok ? "ok" : "cancel", count));
    }

    Wired<RewardIcon[]> _rewards{this, "_rewards"};
    Wired<CardIcon[]> _cards{this, "_cards"};
    Wired<StockIcon[]> _slots{this, "_slots"};
    Wired<RewardWithName> _named{this, "_named"};
    Wired<RequiredStockList> _price{this, "_price"};

    Operation _one{this, "one", [this] {
                       ReceiveAsync({{RewardCategory::Stock, 1, 100}, {RewardCategory::Stock, 1, 50}}).Forget();
                   }};
    Operation _several{this, "several", [this] { ReceiveAsync(SampleRewards()).Forget(); }};
    Operation _many{this, "many", [this] { ReceiveAsync(EveryStock()).Forget(); }};
    Operation _fixed{this, "fixed", [this] { SpendAsync(StockMaster::FreeDiamondId, 300, 0).Forget(); }};
    Operation _chosen{this, "chosen", [this] { SpendAsync(Cassette, 3, 99).Forget(); }};
};

} // namespace

REGISTER_COMPONENT(ItemsPage, ReportingPage);
