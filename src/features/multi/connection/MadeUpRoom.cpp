#include "features/multi/connection/MadeUpRoom.h"

#include "core/Random.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "features/music/RandomSongs.h"
#include "live/result/LiveResultData.h"
#include "live/rules/LiveModel.h"
#include "live/rules/MultiScoreData.h"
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

void MadeUpRoom::CreateRouletteMock(MultiConnectionHolderModule& holder)
{
    Create(holder);
    const std::vector<int> musicIds = RandomSongs(holder.Users().size());
    for (std::size_t index = 0; index < musicIds.size(); ++index)
        holder.Receiver().OnSelectMusic.Emit({holder.Users()[index].Id, musicIds[index], false});
}

Task<> MadeUpRoom::StartResultMockAsync(Ref<MultiConnectionHolderModule> holder, std::shared_ptr<LiveResultData> result)
{
    constexpr float MayBefriend = 0.7f;
    Random& random = Random::Shared();
    Create(*holder);
    for (const RoomUser& user : holder->Users()) {
        if (!RoomUserExtensions::IsMe(user))
            result->LiveResult.FriendStatuses[user.Id] = {
                RandomOrDefault(std::array{FriendStatus::None, FriendStatus::Friend}), random.Float() < MayBefriend};
    }
    co_await Delay(1);

    std::vector<int> chartIds;
    std::vector<int> musicIds;
    for (const auto& chart : result->LiveModel->Charts()) {
        chartIds.push_back(chart->Master->Id);
        musicIds.push_back(chart->Master->MusicPrimaryKey);
    }
    auto& room = holder->Receiver();
    const auto count = [&random] { return random.Int(10, 600); };
    result->MultiScore = std::make_shared<MultiScoreData>(MultiScoreData{.TargetScore = 250'000});
    for (const RoomUser& user : holder->Users()) {
        room.OnSelectDifficulty.Emit({user.Id, chartIds});
        const Shared::Services::ScoreData score{.Score = random.Int(1000, 100'000),
                                                .MaxCombo = count(),
                                                .PerfectCount = count(),
                                                .GreatCount = count(),
                                                .GoodCount = count(),
                                                .BadCount = count(),
                                                .MissCount = count()};
        result->MultiScore->Scores.at(holder->GetUserIndex(user.Id)) = score.Score;
        room.OnFinishLive.Emit(
            {user.Id,
             {{.ScoreData = score},
              RandomOrDefault(std::array{ClearRank::Normal, ClearRank::FullCombo, ClearRank::PerfectFullCombo})}});
    }
    room.OnAllUserDifficultySelected.Emit(musicIds);
    room.OnAllUserLiveEnded.Emit();
}
