#pragma once

#include "live/start/LiveKind.h"

struct EventMedleySetlistMaster;

class EventMedleyLive : public LiveKind {
public:
    explicit EventMedleyLive(const EventMedleySetlistMaster* setlist) : SetlistMaster(setlist) {}

    const EventMedleySetlistMaster* SetlistMaster;

    MusicInfo GetMusicInfo(const LiveStartInfo& start) const override;
    int EventAggregationId() const override;
    const IParameterBonusMaster* ParameterBonusMaster() const override;
    Type BackSceneType() const override;
};
