#include "server/rooms/RoomUsers.h"

#include "master/cards/CardMaster.h"
#include "master/events/EventMaster.h"
#include "master/live/MultiRoomMaster.h"
#include "server/GameServer.h"
#include "server/players/Profiles.h"
#include "shared/Player.h"
#include "shared/logic/RoomRules.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

bool HasEnoughPower(const PrivateRoomInfo& info)
{
    const MultiRoomMaster* kind = MultiRoomMaster::Get(info.RoomId);
    const auto* bonus = Shared::Logic::BonusInRoom(kind->Type, EventMaster::GetOrDefault(info.EventId));
    return kind->CanJoin(Player::GetMainDeckParameterDetail(bonus).Total);
}

RoomUser DescribeCaller(Call& call)
{
    const auto profile = PublicProfile(call, call.UserId());
    const int* clothes = Player::Data->CharacterClothes.Find(profile->ProfileCard->Master()->CharacterPrimaryKey);
    return {
        .Id = profile->Id,
        .Name = profile->Nickname,
        .Card = profile->ProfileCard,
        .Honors = profile->Honors,
        .JoinAt = call.Now(),
        .ClothesCardId = clothes ? *clothes : 0,
    };
}

} // namespace Server
