#include "server/players/MadeUpPast.h"

#include "core/Numbers.h"
#include "core/Random.h"
#include "master/cards/CardGrowthMasters.h"
#include "master/cards/CardMaster.h"
#include "master/characters/ExpMasters.h"
#include "master/club/ClubItemMaster.h"
#include "master/music/ChartMaster.h"
#include "server/lives/LiveOutcome.h"
#include "server/lives/Play.h"
#include "server/players/Ledger.h"
#include "shared/Player.h"
#include "shared/logic/CardIllusts.h"

namespace Server {

using namespace Shared::Objects;
using Shared::Logic::LiveCalculator;

namespace {

// A player makes no mistakes on charts that are this many levels easier than the hardest charts that the player can
// clear.
constexpr float LevelsToMastery = 14;

int PartOf(int whole, float share)
{
    return static_cast<int>(std::lround(static_cast<float>(whole) * share));
}

Level LevelPartWay(int most, float growth, const LevelToExp& levelToExp)
{
    const int value = std::max(1, PartOf(most, growth));
    return {value, levelToExp(value).value_or(0)};
}

} // namespace

float StrainOf(const LiveCalculator::Charts& charts, float reach)
{
    float hardest = 0;
    for (const ChartMaster* chart : charts)
        hardest = std::max(hardest, chart->Level);
    return Clamp(1 - (reach - hardest) / LevelsToMastery, 0.f, 1.f);
}

Shared::Services::ScoreData MakeUpScore(const LiveCalculator::Charts& charts, int deckPower, float strain,
                                        Random& random)
{
    const int notes = LiveCalculator::GetTotalNoteCount(charts);
    const int broken = PartOf(notes, std::max(0.f, strain - 0.5f) * random.Float(0.02f, 0.12f));
    const int late = PartOf(notes, strain * random.Float(0.05f, 0.25f));
    const float skills = random.Float(1.15f, 1.3f);
    const int good = PartOf(late, strain / 4);
    const int bad = broken / 3;
    // `broken` notes break the combo, and split the chart into `broken` + 1 stretches. The longest stretch has at least
    // the average length.
    const int leastCombo = notes / (broken + 1);
    return {
        .Hp = LiveCalculator::DefaultHP,
        .Score = PartOf(LiveCalculator::GetDeckTheoryScore(charts, deckPower), skills * (1 - strain / 4)),
        .MaxCombo = broken == 0 ? notes : std::max(leastCombo, PartOf(notes, random.Float(0.3f, 0.7f))),
        .PerfectCount = notes - late - broken, // no "Just Perfect" judgements, which need the live pass
        .GreatCount = late - good,
        .GoodCount = good,
        .BadCount = bad,
        .MissCount = broken - bad,
    };
}

void MakeUpLevel(int level)
{
    const UserExpMaster* highest = UserExpMaster::GetList().back();
    const UserExpMaster* row = level < highest->Level ? UserExpMaster::Get(level) : highest;
    Player::Data->Profile->Level = {row->Level, row->TotalExp};
}

void MakeUpCard(Call& call, int cardId, float growth)
{
    const auto& cards = Player::Data->Inventory.Cards;
    if (!cards.contains(cardId))
        Ledger(call).Grant({RewardCategory::Card, cardId, 1});

    Card& card = *cards.at(cardId);
    const std::vector<int>& caps = card.Master()->Rarity()->MaxLevels;
    card.Level = LevelPartWay(caps.back(), growth, [](int level) { return CardExpMaster::Get(level)->TotalExp; });
    card.LimitBreakCount = static_cast<int>(std::ranges::lower_bound(caps, card.Level.Value) - caps.begin());
    card.SkillLevel = LevelPartWay(card.Master()->MaxSkillExpMaster()->Level, growth * growth, card.SkillLevelToExp());
    if (card.LimitBreakCount > 0)
        card.IllustType = CardIllustType::LimitBreak;
    if (Shared::Logic::HasIllust(card, CardIllustType::MaxLimitBreak))
        card.IllustType = CardIllustType::MaxLimitBreak;
}

void MakeUpMainDeck(const std::vector<int>& cardIds)
{
    auto& user = *Player::Data;
    const auto slots = std::min<std::ptrdiff_t>(std::ssize(cardIds), Player::GetMaxDeckCardNum());
    user.UserDecks.at(user.MainDeckId).CardIds.assign(cardIds.begin(), cardIds.begin() + slots);
    user.Profile->ProfileCard = user.Inventory.Cards.at(cardIds.at(0));
}

void MakeUpClub(Call& call, int itemGroupId, int level)
{
    auto& user = *Player::Data;
    for (const ClubItemMaster* item : ClubItemMaster::GetList()) {
        if (item->GroupId != itemGroupId)
            continue;
        if (!user.Inventory.ClubItems.contains(item->Id))
            Ledger(call).Grant({RewardCategory::ClubItem, item->Id, 1});
        ClubItem& owned = *user.Inventory.ClubItems.at(item->Id);
        while (owned.Level < level && owned.HasNextLevel())
            ++owned.Level;
        user.ClubDecks.at(user.ClubVisualDeckId).ItemIds[item->SpotPrimaryKey] = item->Id;
    }
}

void MakeUpResults(float reach, std::uint64_t seed)
{
    const int deckPower = Player::GetMainDeckParameterDetail().Total;
    for (const ChartMaster* chart : ChartMaster::GetList()) {
        if (chart->Level > reach || !chart->IsValid() || chart->Music()->IsLesson() || !chart->Music()->IsValidTerm())
            continue;
        // Each chart has a random seed of its own, so that a new song does not change the results of the others.
        Random random(seed << 32 | static_cast<std::uint32_t>(chart->Id));
        const auto score = MakeUpScore({chart}, deckPower, StrainOf({chart}, reach), random);
        ClearInfo best = Play{.ChartIds = {chart->Id}}.Judge(score);
        best.ClearCount = random.Int(1, 12);
        Player::Data->ChartClearInfos.insert_or_assign(chart->Id, std::make_shared<ClearInfo>(best));
    }
    Player::Data->Profile->HighScoreRating = TotalRating();
}

std::vector<int> ChartsInReach(const std::vector<int>& musicIds, float reach)
{
    std::vector<int> chartIds;
    for (const int musicId : musicIds) {
        const ChartMaster* best = nullptr;
        for (const ChartDifficulty difficulty : EnumValues<ChartDifficulty>()) {
            const ChartMaster* chart = ChartMaster::Get(musicId, difficulty);
            if (chart && chart->IsValid() && (!best || chart->Level <= reach))
                best = chart;
        }
        if (best)
            chartIds.push_back(best->Id);
    }
    return chartIds;
}

ClearInfo MakeUpMedley(const std::vector<int>& chartIds, float reach, float strain, Random& random)
{
    const Play play{.ChartIds = chartIds};
    const int deckPower = PartOf(LiveCalculator::TargetDeckPower, reach / 25);
    return play.Judge(MakeUpScore(play.Charts(), deckPower, strain, random));
}

} // namespace Server
