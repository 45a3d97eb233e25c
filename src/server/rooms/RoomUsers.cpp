#include "server/rooms/RoomUsers.h"

#include "master/cards/CardMaster.h"
#include "master/events/EventMaster.h"
#include "master/live/MultiRoomMaster.h"
#include "server/GameServer.h"
#include "server/players/Profiles.h"
#include "server/residents/Resident.h"
#include "server/system/Secrets.h"
#include "shared/Player.h"
#include "shared/streaminghub/IMultiLiveHub.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

bool HasEnoughPower(const PrivateRoomInfo& info)
{
    const MultiRoomMaster* kind = MultiRoomMaster::Get(info.RoomId);
    const EventMaster* event = kind->Type == LiveType::SingleBattle ? EventMaster::GetOrDefault(info.EventId) : nullptr;
    return kind->CanJoin(Player::Data->MainDeck().GetParameterDetail(*Player::Data, event).Total);
}

RoomUser DescribeCaller(Call& call)
{
    const auto profile = PublicProfile(call, call.UserId());
    const auto card = profile->ProfileCard ? profile->ProfileCard : Player::Data->MainDeckMainCards().at(0);
    const int* clothes = Player::Data->CharacterClothes.Find(card->Master()->CharacterPrimaryKey);
    return {
        .Id = profile->Id,
        .Name = profile->Nickname,
        .Card = card,
        .Honors = profile->Honors,
        .JoinAt = call.Now(),
        .ClothesCardId = clothes ? *clothes : 0,
    };
}

void FillWithResidents(Call& call, Room& room)
{
    std::vector<std::int64_t> candidates;
    for (const Resident& resident : Resident::MoveIn(call))
        candidates.push_back(resident.UserId());
    UnpredictableRandom().Shuffle(candidates);

    for (const std::int64_t userId : candidates) {
        const std::set<std::int64_t> expected = call.Server().OpenRooms().ExpectedIn(room, call.Now());
        if (expected.size() >= Room::Places)
            return;
        call.OnBehalfOf(userId, [&] {
            if (expected.contains(userId) || !HasEnoughPower(room.Info))
                return;
            RoomUser user = DescribeCaller(call);
            // The order of coming is told by this time alone.
            user.JoinAt = user.JoinAt.AddSeconds(0.001 * static_cast<double>(room.Members.size()));
            room.Push(Shared::StreamingHub::MultiLivePushes::OnJoin, user);
            room.Members.push_back({std::move(user), nullptr});
        });
    }
}

} // namespace Server
