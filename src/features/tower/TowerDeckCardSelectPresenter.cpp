#include "features/tower/TowerDeckCardSelectPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "features/cards/OwnedCards.h"
#include "features/cards/list/CardListContext.h"
#include "features/tower/LiveStartTowerInfo.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "live/start/LiveStartInfo.h"

using Shared::Objects::Card;

REGISTER_COMPONENT(TowerDeckCardSelectPresenter, SlotCardSelectSceneBase);

namespace {

Task<> SetAndReturnAsync(std::shared_ptr<LiveStartTowerInfo> deck, int slot, std::shared_ptr<Card> card)
{
    if (card != deck->Cards().at(slot))
        co_await deck->SetCardAsync([slot, card](std::vector<int>& ids) { ids.at(slot) = card ? card->Id : 0; });
    co_await SceneManager::BackAsync();
}

} // namespace

Task<> TowerDeckCardSelectPresenter::InitializeAsync(std::shared_ptr<LiveStartTowerInfo> towerInfo, int index,
                                                     std::shared_ptr<CardListContext> context)
{
    _titleHeaderModule->UpdateData(CommonTextType::Tower, CommonTextType::MemberChangeSelect);
    const auto beforeCard = towerInfo->Cards().at(index);
    std::set<int> taken;
    for (const auto& card : towerInfo->ValidCards())
        if (card != beforeCard)
            taken.insert(card->Id);
    context->IsSelectable = [taken](const Card& card) { return !taken.contains(card.Id); };
    std::vector<std::shared_ptr<Card>> admitted = OwnedCards();
    std::erase_if(admitted, [tower = towerInfo->Master->Tower()](const auto& card) {
        return !tower->IsAvailable(card->Master());
    });
    return OfferAsync(beforeCard, std::move(admitted), context,
                      [towerInfo, index](CardPointer card) { return SetAndReturnAsync(towerInfo, index, card); });
}

namespace {

class TowerDeckCardSelectDebugStarter : public DebugStarterBase<TowerDeckCardSelectPresenter> {
    Task<> AwakeAsync() override
    {
        _deck = LiveStartTowerInfo::CreateMock()->As<LiveStartTowerInfo>();
        return _deck->LoadDeckAsync();
    }

    Task<> InitializeAsync(Ref<TowerDeckCardSelectPresenter> screen) override
    {
        return screen->InitializeAsync(_deck, 0, std::make_shared<CardListContext>());
    }

    std::shared_ptr<LiveStartTowerInfo> _deck;
};

} // namespace

REGISTER_COMPONENT(TowerDeckCardSelectDebugStarter);
