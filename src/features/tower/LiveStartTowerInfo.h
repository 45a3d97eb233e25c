#pragma once

#include "features/tower/TowerStageListData.h"
#include "live/start/LiveKind.h"
#include "shared/logic/DeckParameterDetail.h"

// A floor of a tower, and the deck of sixteen cards that the server keeps for that tower.
class LiveStartTowerInfo : public LiveKind {
public:
    static constexpr int CardCount = TowerMaster::DeckSize;

    explicit LiveStartTowerInfo(const TowerStageListData& data) : Master(data.Master), Status(data.Status) {}
    // For starters: the first floor that is open, with one of its songs. The deck has yet to be loaded.
    static std::shared_ptr<LiveStartInfo> CreateMock();

    const TowerStageMaster* Master;
    TowerStageStatus Status;
    // Both follow from the cards.
    OrderedMap<int, int> ClubItems; // item ids by spot id
    Shared::Logic::DeckParameterDetail Parameters;

    // By slot, with null for an empty one. There are no slots until the deck has been loaded.
    const CardList& Cards() const { return _cards; }
    CardList ValidCards() const;
    // The strongest of the player's cards that the tower admits.
    std::vector<int> GetRecommendCardIds() const;

    // Asks the server only the first time.
    Task<> LoadDeckAsync();
    // The floor may have been cleared since its tower was shown.
    Task<> UpdateStatusAsync();
    // The modifier edits the ids of the slots, where 0 is an empty one.
    Task<> SetCardAsync(std::function<void(std::vector<int>&)> modifier);
    Task<> SetRecommendAsync();
    void OnCardChanged(const std::vector<int>& cardIds);
    // Once a card or a club item has been raised.
    void Recalculate();

    Shared::Services::TowerStartRequest ToRequest(int chartId) const;

    int GetDeckPower(const LiveStartInfo&) const override { return Parameters.Total; }
    CardList GetPassiveCards(const LiveStartInfo&) const override { return ValidCards(); }
    bool FiresEverySkill() const override { return true; }
    bool IsMission() const override { return true; }
    bool HasSucceeded(const Shared::Services::ScoreData& score) const override;
    std::optional<int> TargetScore() const override { return Master->TargetScore; }
    Task<Shared::Services::LiveResult> FinishAsync(Shared::Services::LiveFinishRequest request) override;
    // A floor that was not reached still counts as a play of its chart.
    Task<> FinishFailedAsync(Shared::Services::LiveFinishRequest request, int chartId) override;
    // What clearing the floor brings, unless it has been cleared.
    void ShowRewardPopup(const Shared::Services::LiveResult& result) const override;
    Type BackSceneType() const override;

private:
    std::vector<int> CardIds() const;

    CardList _cards;
};
