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
    // Whether a play on this map has already been stored today.
    bool HasToday(const QuestMapMaster* map) const;
    void Save(const Shared::Services::QuestMapStatus& status) const;

private:
    Call& _call;
};

} // namespace Server
