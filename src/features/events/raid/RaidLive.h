#pragma once

#include "live/start/LiveKind.h"

// A live against a raid's boss, alone or in a room.
class RaidLive : public LiveKind {
public:
    explicit RaidLive(const ::RaidBossMaster* boss) : _boss(boss) {}
    // Returns an ordinary live if `boss` is null.
    static std::shared_ptr<LiveKind> Against(const ::RaidBossMaster* boss);

    std::string Title(const LiveStartInfo& start) const override;
    int EventAggregationId() const override;
    const IParameterBonusMaster* ParameterBonusMaster() const override;
    const ::RaidBossMaster* RaidBossMaster() const override { return _boss; }
    Type BackSceneType() const override;

private:
    const ::RaidBossMaster* _boss;
};
