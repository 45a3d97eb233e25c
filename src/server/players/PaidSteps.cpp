#include "server/players/PaidSteps.h"

#include "core/RecordTable.h"
#include "master/cards/CardGrowthMasters.h"
#include "master/cards/CardMaster.h"
#include "master/characters/CharacterMaster.h"
#include "master/characters/CharacterRankRewardMaster.h"
#include "server/calls/Routes.h"
#include "server/players/PresentBox.h"
#include "server/services/HomeNews.h"
#include "shared/Player.h"

namespace Server {

using namespace Shared::Objects;

namespace {

// The rewards that existed before PaidSteps was introduced. At that time, players got each reward as soon as they
// reached it. So if an older account has reached one of these rewards, it was already paid.
struct FirstSteps {
    static bool Contain(const CharacterRankRewardMaster& row) { return row.Id <= 9 || (row.Id > 200 && row.Id <= 206); }
    static bool Contain(const CardAffectionRewardMaster& row)
    {
        return std::set{20, 50, 100, 200, 400, 700, 1000}.contains(row.Affection);
    }
    static bool Contain(const ChartAchieveMaster& row)
    {
        switch (row.Type) {
        case ChartAchieveType::Score:
            return row.Value <= 5;
        case ChartAchieveType::Combo:
            return row.Value % 20 == 0;
        case ChartAchieveType::ClearCount:
            return std::set{1, 5, 10, 30}.contains(row.Value);
        }
        return false;
    }
};

struct AllSteps {
    static bool Contain(const auto&) { return true; }
};

// EnterRanks(), EnterAffection() and EnterGoals() record in `paid` which rewards the caller has reached. They return
// the rewards that were not recorded there before.
template <class Steps> std::vector<Reward> EnterRanks(PaidSteps& paid)
{
    std::vector<Reward> entered;
    for (const CharacterMaster* character : CharacterMaster::GetList()) {
        const int rank = Player::GetCharacterRank(character->Id);
        if (rank == 0)
            continue;
        for (const CharacterRankRewardMaster* row : CharacterRankRewardMaster::OfCharacter(character->Id))
            if (row->CharacterRank <= rank && Steps::Contain(*row) && paid.Ranks[character->Id].insert(row->Id))
                entered.push_back(row->ToReward());
    }
    return entered;
}

template <class Steps> std::vector<Reward> EnterAffection(PaidSteps& paid)
{
    std::vector<Reward> entered;
    for (const auto& [id, card] : Player::Data->Inventory.Cards) {
        const CardMaster* master = CardMaster::GetOrDefault(id);
        if (!master || card->Affection == 0)
            continue;
        auto track = master->GetAffectionRewardMasters();
        if (!track.empty())
            track.pop_back(); // the last reward can be reached again and again, so it is never recorded
        for (const CardAffectionRewardMaster* row : track)
            if (row->Affection <= card->Affection && Steps::Contain(*row) && paid.Affection[id].insert(row->Affection))
                entered.push_back({row->Category, row->RewardId, row->Amount});
    }
    return entered;
}

template <class Steps> std::vector<Reward> EnterGoals(PaidSteps& paid)
{
    std::vector<Reward> entered;
    for (const auto& [id, results] : Player::Data->ChartClearInfos) {
        const ChartMaster* chart = ChartMaster::GetOrDefault(id);
        if (!chart)
            continue;
        for (const AchieveInfo& goal : chart->GetAchieves(results.get(), results.get())) {
            const ChartAchieveMaster& row = *goal.Master;
            if (goal.State != AchieveState::None && Steps::Contain(row) && paid.Goals[id].insert({row.Type, row.Value}))
                entered.push_back({RewardCategory::Stock, row.RewardStockPrimaryKey, row.RewardAmount});
        }
    }
    return entered;
}

template <class Steps> void NoteAsPaid(Call& call)
{
    PaidSteps& paid = PaidSteps::Of(call);
    EnterRanks<Steps>(paid);
    EnterAffection<Steps>(paid);
    EnterGoals<Steps>(paid);
}

// Marks the rewards as paid that the player got before PaidSteps was introduced. While the tables lack something that
// the caller owns, such as a card, the rewards for it cannot be marked. IsBegun then stays false, and this function
// runs again at the next visit to the home screen.
void Begin(Call& call)
{
    NoteAsPaid<FirstSteps>(call);
    PaidSteps::Of(call).IsBegun = call.ShowsWhole<Shared::Services::UserResponse>();
}

// Puts the rewards into the present box. Equal rewards become one present. Otherwise, a chart goal that is added to the
// game later could bring a player a hundred presents at once, one for each chart.
void Put(Call& call, const std::vector<Reward>& rewards, std::string_view message)
{
    OrderedMap<std::pair<RewardCategory, int>, int> amounts;
    for (const Reward& reward : rewards)
        // episodes are left out, because they open by their own conditions
        if (reward.Category != RewardCategory::Episode)
            amounts[{reward.Category, reward.Id}] += reward.Num;
    for (const auto& [thing, amount] : amounts)
        PresentBox(call).Put({thing.first, thing.second, amount}, message, call.Now());
}

const HomeNews lateRewards([](Call& call, Shared::Services::HomeDataResponse&) {
    PaidSteps& paid = PaidSteps::Of(call);
    if (!paid.IsBegun)
        Begin(call);
    Put(call, EnterRanks<AllSteps>(paid), "補發：已達到的 VeltRank 報酬。");
    Put(call, EnterAffection<AllSteps>(paid), "補發：已達到的親密度報酬。");
    Put(call, EnterGoals<AllSteps>(paid), "補發：已達成的歌曲成就報酬。");
});

const Service service([](Routes& routes) {
    routes.AccountPart("rewards that were passed are paid", Begin);
    routes.ForVeterans(NoteAsPaid<AllSteps>);
});

} // namespace

const RecordTable<PaidSteps>& PaidSteps::Describe()
{
    static const RecordTable<PaidSteps> table{
        "PaidSteps",
        {0, "Ranks", &PaidSteps::Ranks},
        {1, "Affection", &PaidSteps::Affection},
        {2, "Goals", &PaidSteps::Goals},
        {3, "IsBegun", &PaidSteps::IsBegun},
    };
    return table;
}

PaidSteps& PaidSteps::Of(Call& call)
{
    return call.Record<PaidSteps>();
}

} // namespace Server
