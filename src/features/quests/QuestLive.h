#pragma once

#include "live/start/LiveKind.h"

struct QuestBlockMaster;

// The live of a quest block. The block prescribes the chart, deck, club, settings and assists, and the condition under
// which the player succeeds.
class QuestLive : public LiveKind {
public:
    explicit QuestLive(const ::QuestBlockMaster* master) : QuestBlockMaster(master) {}

    const ::QuestBlockMaster* QuestBlockMaster;

    int GetDeckPower(const LiveStartInfo& start) const override;
    CardList GetPassiveCards(const LiveStartInfo&) const override { return {}; }
    Shared::Objects::Club GetClub() const override;
    bool IsLent() const override { return true; }
    std::optional<ChartSectionType> Section() const override;

    bool IsMission() const override { return true; }
    bool HasSucceeded(const Shared::Services::ScoreData& score) const override;
    Task<Shared::Services::LiveResult> FinishAsync(Shared::Services::LiveFinishRequest request) override;
    Type BackSceneType() const override;
};
