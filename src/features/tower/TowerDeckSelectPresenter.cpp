#include "features/tower/TowerDeckSelectPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "assets/sound/SoundExtensions.h"
#include "features/cards/decks/DeckPowerGauge.h"
#include "features/cards/list/CardListContext.h"
#include "features/club/items/ClubItemDetailPopUp.h"
#include "features/club/items/ClubItemListPopUp.h"
#include "features/tower/LiveStartTowerInfo.h"
#include "features/tower/TowerBonusView.h"
#include "features/tower/TowerDeckCardSelectPresenter.h"
#include "features/tower/TowerStageSelectPresenter.h"
#include "features/tower/TowerStartCutinModule.h"
#include "framework/appbase/ConfirmLoss.h"
#include "framework/popup/PopupCreator.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"
#include "live/modes/TowerLivePresenter.h"
#include "live/start/CutToLive.h"
#include "live/start/LiveStartInfo.h"
#include "live/start/PreLiveModule.h"
#include "master/music/ChartMaster.h"
#include "shared/Player.h"
#include "shared/logic/LiveCalculator.h"
#include "ui/cards/CardIcon.h"
#include "ui/scrolling/Swapper.h"

REGISTER_COMPONENT(TowerDeckSelectPresenter, StandardSceneBase);

namespace {

// Returns the deck power at which the gauge is full. The gauge also has a CLEAR mark, at 5/7 of this power. With a deck
// at the mark, a player who hits every note perfectly reaches the floor's target score even without skills.
float GaugeMaximumOf(const LiveStartInfo& startInfo)
{
    constexpr float MostPower = 210'000;
    const int score = Shared::Logic::LiveCalculator::GetTargetScore(startInfo.ChartMasters());
    return static_cast<float>(*startInfo.Kind->TargetScore()) * MostPower / static_cast<float>(score);
}

} // namespace

Task<> TowerDeckSelectPresenter::InitializeAsync(std::shared_ptr<LiveStartInfo> startInfo)
{
    constexpr float ClearMark = 0.71428573f;

    _startInfo = std::move(startInfo);
    _towerInfo = _startInfo->As<LiveStartTowerInfo>();
    co_await _towerInfo->LoadDeckAsync();
    _titleHeaderModule->UpdateData(CommonTextType::Tower, CommonTextType::UnitConfirm);
    _bonusView->SetData(_towerInfo->Master->Tower());

    _swapper->Initialize();
    for (int slot = 0; slot < _mainCards.Count(); ++slot)
        SoundExtensions::AddSE(_mainCards[slot]->OnClick()).Add(this, [this, slot] { TapSlotAsync(slot).Forget(); });
    OnPress(this, _recommendButton, [this] { return RecommendAsync(); });
    OnPress(this, _clubDetailButton, [this] { return ShowClubItemsAsync(); });
    ClubItemDetailPopUp::OnUpdate().Subscribe(this, [this] {
        _towerInfo->Recalculate();
        ShowDeck();
    });

    _preLiveModule->Initialize({.UseVoltage = false});
    _preLiveModule->StartButton()->OnClick.Add(this, [this] { StartAsync().Forget(); });
    _gaugeView->SetScales(GaugeMaximumOf(*_startInfo), {{ClearMark, "CLEAR"}});
    ShowDeck();
}

// Plays a preview of the song, in place of the music that the base class would play.
Task<> TowerDeckSelectPresenter::FinishOpenAsync()
{
    _previewMusic.PlayAsync(_startInfo->Charts.front()->Master->Music()).Forget();
    return ShowTipsOnceAsync();
}

Task<> TowerDeckSelectPresenter::CloseAsync()
{
    _previewMusic.Cancel();
    return StandardSceneBase::CloseAsync();
}

void TowerDeckSelectPresenter::ShowDeck()
{
    const LiveStartTowerInfo& deck = *_towerInfo;
    for (int slot = 0; slot < std::min<int>(_mainCards.Count(), LiveStartTowerInfo::CardCount); ++slot)
        _mainCards[slot]->SetDataAsync(deck.Cards()[slot]).Forget();
    _gaugeView->SetData(deck.Parameters);
    _deckPowerText->SetNumber(deck.Parameters.Total);
    _preLiveModule->StartButton()->SetInteractable(!deck.ValidCards().empty());
}

Task<> TowerDeckSelectPresenter::TapSlotAsync(int slot)
{
    if (_swapper->IsActive())
        return _swapper->SelectSwapTargetAsync(slot, _mainCards[slot]->GetRect(),
                                               [this](int first, int second) { return SwapAsync(first, second); });
    return SceneManager::LoadSceneAsync<TowerDeckCardSelectPresenter>(
        [deck = _towerInfo, slot, context = std::make_shared<CardListContext>()](auto screen) {
            return screen->InitializeAsync(deck, slot, context);
        });
}

Task<> TowerDeckSelectPresenter::SwapAsync(int first, int second)
{
    co_await _towerInfo->SetCardAsync(
        [first, second](std::vector<int>& ids) { std::swap(ids.at(first), ids.at(second)); });
    ShowDeck();
}

Task<> TowerDeckSelectPresenter::RecommendAsync()
{
    if (!co_await ConfirmLossAsync("確認", CommonTextType::TowerRecommendAttention))
        co_return;
    co_await _towerInfo->SetRecommendAsync();
    ShowDeck();
}

Task<> TowerDeckSelectPresenter::ShowClubItemsAsync()
{
    ClubItemListPopUp::Items items;
    for (const auto& [spotId, itemId] : _towerInfo->ClubItems)
        items.insert_or_assign(spotId, Player::FindClubItem(itemId));

    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<ClubItemListPopUp>();
    popup->SetTitle(CommonTextType::ClubEffectConfirm);
    popup->SetAttention(CommonTextType::TowerClubItemAttention);
    co_await popup->AddCloseButtonAsync();
    co_await popup->AddUpgradeButtonAsync();
    co_await popup->ShowAsync(items);
}

Task<> TowerDeckSelectPresenter::StartAsync()
{
    return CutToLiveAsync<TowerLivePresenter>(TowerStartCutinModule::ShowAsync(_towerInfo->ValidCards(), this),
                                              _startInfo);
}

namespace {

class TowerDeckSelectDebugStarter : public DebugStarterBase<TowerDeckSelectPresenter> {
    // Creates the live with its deck only once, so that the deck is the same whenever the player comes back to the
    // screen.
    Task<> AwakeAsync() override
    {
        _startInfo = LiveStartTowerInfo::CreateMock();
        return {};
    }

    Task<> InitializeAsync(Ref<TowerDeckSelectPresenter> screen) override
    {
        return screen->InitializeAsync(_startInfo);
    }

    std::shared_ptr<LiveStartInfo> _startInfo;
};

} // namespace

REGISTER_COMPONENT(TowerDeckSelectDebugStarter);
