#include "features/multi/connection/MadeUpRoom.h"

#include "core/Random.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "master/live/MultiRoomMaster.h"
#include "master/music/ChartMaster.h"
#include "shared/Player.h"
#include "shared/helpers/Collections.h"

using namespace Shared::Objects;
using Orvel::Extensions::RandomOrDefault;

namespace {

// Its members never go on to the next screen, so it leads back once every deadline has passed.
Task<> CloseAsync(Ref<MultiConnectionHolderModule> holder)
{
    constexpr float SecondsOpen = 60;
    co_await Delay(SecondsOpen);
    if (holder)
        co_await holder->BackSceneAsync();
}

} // namespace

void MadeUpRoom::Create(MultiConnectionHolderModule& holder)
{
    holder.GoOnAlone(MultiRoomMaster::First());
    const UserProfile& me = *Player::Data->Profile;
    const auto& join = holder.Receiver().OnJoin;
    join.Emit({.Id = me.Id, .Name = me.Nickname, .Card = Player::GetProfileDisplayCard(), .Honors = me.Honors});
    for (const int number : {1, 2, 3})
        join.Emit({.Id = me.Id + number,
                   .Name = fmt::format("mock user{}", number),
                   .Card = RandomOrDefault(Player::Data->Inventory.Cards.Values()),
                   .Honors = me.Honors});
    CloseAsync(Ref(&holder)).Forget();
}

Shared::StreamingHub::MultiLivePushes::MusicInfos MadeUpRoom::CreateRouletteMock(MultiConnectionHolderModule& holder)
{
    Create(holder);
    Shared::StreamingHub::MultiLivePushes::MusicInfos picks;
    std::vector<const ChartMaster*> charts = ChartMaster::GetList();
    std::erase_if(charts, [](const ChartMaster* chart) {
        const MusicMaster* music = chart->Music();
        return music->IsLesson() || music->IsHidden || !music->IsValidTerm();
    });
    for (const RoomUser& user : holder.Users()) {
        picks.push_back({user.Id, RandomOrDefault(charts)->MusicPrimaryKey, user.Id == holder.Users().back().Id});
        holder.Receiver().OnSelectMusic.Emit({user.Id, picks.back().MusicId, picks.back().IsDelegation});
    }
    return picks;
}

Task<> MadeUpRoom::StartResultMockAsync(Ref<MultiConnectionHolderModule> holder, std::vector<const ChartMaster*> charts)
{
    Create(*holder);
    co_await Delay(1);
    std::vector<int> chartIds;
    std::vector<int> musicIds;
    for (const ChartMaster* chart : charts) {
        chartIds.push_back(chart->Id);
        musicIds.push_back(chart->MusicPrimaryKey);
    }
    auto& room = holder->Receiver();
    Random& random = Random::Shared();
    const auto count = [&random] { return random.Int(10, 600); };
    for (const RoomUser& user : holder->Users()) {
        room.OnSelectDifficulty.Emit({user.Id, chartIds});
        const Shared::Services::ScoreData score{.Score = random.Int(1000, 100'000),
                                                .MaxCombo = count(),
                                                .PerfectCount = count(),
                                                .GreatCount = count(),
                                                .GoodCount = count(),
                                                .BadCount = count(),
                                                .MissCount = count()};
        room.OnFinishLive.Emit(
            {user.Id,
             {{.ScoreData = score},
              RandomOrDefault(std::array{ClearRank::Normal, ClearRank::FullCombo, ClearRank::PerfectFullCombo})}});
    }
    room.OnAllUserDifficultySelected.Emit(musicIds);
    room.OnAllUserLiveEnded.Emit();
}
