#pragma once

#include "shared/services/ProgressRecords.h"

struct QuestMapMaster;

namespace Server {

class Call;

// The caller's progress on the quest maps. Each map can be played a limited number of times in a game day.
class QuestProgress {
public:
    explicit QuestProgress(Call& call) : _call(call) {}

    Shared::Services::QuestMapStatus On(const QuestMapMaster* map) const;
    // Whether Save() has already stored a status for this map on the present game day, for example after a play.
    bool HasToday(const QuestMapMaster* map) const;
    void Save(const Shared::Services::QuestMapStatus& status) const;

private:
    Call& _call;
};

} // namespace Server
