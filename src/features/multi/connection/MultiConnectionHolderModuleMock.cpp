// A made-up room, for the starters of its screens.

#include "features/multi/connection/MultiConnectionHolderModule.h"

#include "core/Random.h"
#include "features/multi/connection/MockMultiLiveHub.h"
#include "master/live/MultiRoomMaster.h"
#include "master/music/ChartMaster.h"
#include "shared/Player.h"
#include "shared/helpers/Collections.h"

using namespace Shared::Objects;
using Orvel::Extensions::RandomOrDefault;

void MultiConnectionHolderModule::CreateRoomMock()
{
    _master = MultiRoomMaster::First();
    const UserProfile& me = *Player::Data->Profile;
    std::vector<RoomUser> users{
        {.Id = me.Id, .Name = me.Nickname, .Card = Player::GetProfileDisplayCard(), .Honors = me.Honors}};
    for (const int number : {1, 2, 3})
        users.push_back({.Id = me.Id + number,
                         .Name = fmt::format("mock user{}", number),
                         .Card = RandomOrDefault(Player::Data->Inventory.Cards.Values()),
                         .Honors = me.Honors});
    SetUsers(std::move(users));
    _client = std::make_shared<Shared::StreamingHub::MockMultiLiveHub>(me.Id, _receiver);
}

Shared::StreamingHub::MultiLivePushes::MusicInfos MultiConnectionHolderModule::CreateRouletteMock()
{
    CreateRoomMock();
    Shared::StreamingHub::MultiLivePushes::MusicInfos picks;
    std::vector<const ChartMaster*> charts = ChartMaster::GetList();
    std::erase_if(charts, [](const ChartMaster* chart) {
        const MusicMaster* music = chart->Music();
        return music->IsLesson() || music->IsHidden || !music->IsValidTerm();
    });
    for (const RoomUser& user : _users) {
        picks.push_back({user.Id, RandomOrDefault(charts)->MusicPrimaryKey, user.Id == _users.back().Id});
        _receiver->OnSelectMusic.Emit({user.Id, picks.back().MusicId, picks.back().IsDelegation});
    }
    return picks;
}

Task<> MultiConnectionHolderModule::StartResultMockAsync(std::vector<const ChartMaster*> charts)
{
    CreateRoomMock();
    co_await Delay(1);
    Random& random = Random::Shared();
    const auto count = [&random] { return random.Int(10, 600); };
    for (const RoomUser& user : _users) {
        _charts[user.Id] = charts;
        const Shared::Services::ScoreData score{.Score = random.Int(1000, 100'000),
                                                .MaxCombo = count(),
                                                .PerfectCount = count(),
                                                .GreatCount = count(),
                                                .GoodCount = count(),
                                                .BadCount = count(),
                                                .MissCount = count()};
        _receiver->OnFinishLive.Emit(
            {user.Id,
             {{.ScoreData = score},
              RandomOrDefault(std::array{ClearRank::Normal, ClearRank::FullCombo, ClearRank::PerfectFullCombo})}});
    }
    _receiver->OnAllUserLiveEnded.Emit();
}
