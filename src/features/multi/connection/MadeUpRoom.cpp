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

// The made-up members never go on to the next screen. So after a minute, when all deadlines have passed, this leads the
// player back to the choice of rooms.
Task<> CloseAsync(Ref<MultiConnectionHolderModule> holder)
{
    constexpr float SecondsOpen = 60;
    co_await Delay(SecondsOpen);
    if (holder)
        co_await holder->BackSceneAsync();
}

void Fill(MultiConnectionHolderModule& holder)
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
}

void ChooseCharts(const MultiConnectionHolderModule& holder, const std::vector<int>& chartIds)
{
    std::vector<int> musicIds;
    for (const int chartId : chartIds)
        musicIds.push_back(ChartMaster::Get(chartId)->MusicPrimaryKey);
    for (const RoomUser& user : holder.Users())
        holder.Receiver().OnSelectDifficulty.Emit({user.Id, chartIds});
    holder.Receiver().OnAllUserDifficultySelected.Emit(musicIds);
}

} // namespace

void MadeUpRoom::Create(MultiConnectionHolderModule& holder)
{
    Fill(holder);
    CloseAsync(Ref(&holder)).Forget();
}

void MadeUpRoom::CreateRouletteMock(MultiConnectionHolderModule& holder)
{
    Create(holder);
    const std::vector<int> musicIds = RandomSongs(holder.Users().size());
    for (std::size_t index = 0; index < musicIds.size(); ++index)
        holder.Receiver().OnSelectMusic.Emit({holder.Users()[index].Id, musicIds[index], false});
}

void MadeUpRoom::CreateLiveMock(MultiConnectionHolderModule& holder, const std::vector<int>& chartIds)
{
    Fill(holder);
    ChooseCharts(holder, chartIds);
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
    for (const auto& chart : result->LiveModel->Charts())
        chartIds.push_back(chart->Master->Id);
    ChooseCharts(*holder, chartIds);
    auto& room = holder->Receiver();
    const auto count = [&random] { return random.Int(10, 600); };
    result->MultiScore = std::make_shared<MultiScoreData>(MultiScoreData{.TargetScore = 250'000});
    for (const RoomUser& user : holder->Users()) {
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
    room.OnAllUserLiveEnded.Emit();
}
