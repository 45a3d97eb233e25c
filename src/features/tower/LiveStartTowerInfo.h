#pragma once

#include "features/tower/TowerStageListData.h"
#include "live/start/LiveKind.h"
#include "shared/logic/DeckParameterDetail.h"

// The live on one floor of a tower, with its deck of sixteen cards. The server stores one deck for each tower.
class LiveStartTowerInfo : public LiveKind {
public:
    static constexpr int CardCount = TowerMaster::DeckSize;

    explicit LiveStartTowerInfo(const TowerStageListData& data) : Master(data.Master), Status(data.Status) {}
    // For debug starters: returns the first floor of an open tower, with one of its songs. The deck is not loaded yet.
    static std::shared_ptr<LiveStartInfo> CreateMock();

    const TowerStageMaster* Master;
    TowerStageStatus Status;
    // The player's club items that suit the cards of the deck best, and the parameters of the deck with these items.
    // Both are calculated again whenever the deck changes.
    OrderedMap<int, int> ClubItems; // item ids by spot id
    Shared::Logic::DeckParameterDetail Parameters;

    // The cards by slot, with null for an empty slot. The list is empty until the deck has been loaded.
    const CardList& Cards() const { return _cards; }
    CardList ValidCards() const;
    // Returns the strongest of the player's cards that the tower admits.
    std::vector<int> GetRecommendCardIds() const;

    // Loads the deck from the server at the first call. Later calls only calculate ClubItems and Parameters again.
    Task<> LoadDeckAsync();
    // Asks the server whether the floor has been cleared by now, and updates Status.
    Task<> UpdateStatusAsync();
    // `modifier` gets a list with one card id for each slot, where 0 stands for an empty slot, and changes this list.
    // The changed deck is then stored on the server.
    Task<> SetCardAsync(std::function<void(std::vector<int>&)> modifier);
    Task<> SetRecommendAsync();
    void OnCardChanged(const std::vector<int>& cardIds);
    // Call this after a card or a club item has been upgraded.
    void Recalculate();

    Shared::Services::TowerStartRequest ToRequest(int chartId) const;

    int GetDeckPower(const LiveStartInfo&) const override { return Parameters.Total; }
    CardList GetPassiveCards(const LiveStartInfo&) const override { return ValidCards(); }
    bool FiresEverySkill() const override { return true; }
    bool IsMission() const override { return true; }
    bool HasSucceeded(const Shared::Services::ScoreData& score) const override;
    std::optional<int> TargetScore() const override { return Master->TargetScore; }
    Task<Shared::Services::LiveResult> FinishAsync(Shared::Services::LiveFinishRequest request) override;
    // Failed attempts are reported too, because they also count as plays of the chart.
    Task<> FinishFailedAsync(Shared::Services::LiveFinishRequest request, int chartId) override;
    // Shows the rewards for clearing the floor, unless it was cleared before.
    void ShowRewardPopup(const Shared::Services::LiveResult& result) const override;
    Type BackSceneType() const override;

private:
    std::vector<int> CardIds() const;

    CardList _cards;
};
