#pragma once

#include "shared/services/ProgressRecords.h"

struct QuestMapMaster;

namespace Server {

class Call;

// How far the caller is on the quest maps. Each game day gives every map its plays anew.
class QuestProgress {
public:
    explicit QuestProgress(Call& call) : _call(call) {}

    Shared::Services::QuestMapStatus On(const QuestMapMaster* map) const;
    // Whether the plays of today are being counted already.
    bool HasToday(const QuestMapMaster* map) const;
    void Save(const Shared::Services::QuestMapStatus& status) const;

private:
    Call& _call;
};

} // namespace Server
