#include "server/players/TownTalks.h"

#include "core/RecordTable.h"
#include "master/town/MapMaster.h"
#include "server/players/Growth.h"
#include "server/system/ServerContent.h"
#include "shared/Player.h"
#include "shared/services/ProgressRecords.h"

namespace Server {

namespace {

struct TownContent {
    static constexpr const char* FileName = "Town.json";

    int TalkUserExp = 0;
    int TalkUnitExp = 0; // what a band gets for each of its characters in the talk

    static const RecordTable<TownContent>& Describe()
    {
        static const RecordTable<TownContent> table{
            "TownContent",
            {"TalkUserExp", &TownContent::TalkUserExp},
            {"TalkUnitExp", &TownContent::TalkUnitExp},
        };
        return table;
    }
};

} // namespace

void LearnFromTalk(Call& call, int eventId, Shared::Services::EpisodeResponse& reply)
{
    const MapEventMaster* event = MapEventMaster::GetOrDefault(eventId);
    if (!event)
        return;
    const TownContent& content = ServerContent<TownContent>();
    for (const CharacterMaster* character : event->Characters()) {
        const UnitMaster* unit = character->Unit();
        if (!unit->CanTraining)
            continue;
        AddUnitExp(unit->Id, content.TalkUnitExp);
        reply.Units[unit->Id] = Player::Data->UnitLevels.at(unit->Id);
    }
    if (reply.Units.empty())
        return;
    AddUserExp(call, content.TalkUserExp);
    reply.ModifiedUserLevel = Player::Data->Profile->Level;
    reply.Voltage = Player::Data->Voltage;
}

} // namespace Server
