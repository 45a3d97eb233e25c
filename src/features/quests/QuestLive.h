#pragma once

#include "live/start/LiveKind.h"

struct QuestBlockMaster;

// A quest's block, which fixes chart, deck, club, settings and assists, and sets a condition.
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
