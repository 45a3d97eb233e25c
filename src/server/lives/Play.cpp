#include "server/lives/Play.h"

#include "core/RecordTable.h"
#include "master/cards/CardMaster.h"
#include "master/cards/SkillMaster.h"
#include "master/music/ChartMaster.h"
#include "master/music/MusicMixMaster.h"
#include "master/quests/QuestMaster.h"
#include "server/GameServer.h"
#include "server/calls/CommandWords.h"
#include "server/players/Stamina.h"
#include "shared/Player.h"

namespace Server {

using namespace Shared::Logic;
using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

// The bits of an assist status.
constexpr int NoSpeedChanges = 0b0001;
constexpr int NoteAssists = 0b1110;

// The highest factor by which the fever in a room can multiply a score. The fever itself brings a factor of up to 5. A
// card can raise this factor, but never doubles it.
constexpr float MostOfFever = 10;

// The factors by which a deck multiplies the score of a note.
struct DeckBonuses {
    float Score = 1;
    float Assist = 1; // a further factor, for notes that an assist plays
};

// Returns the highest bonuses that these cards can have at one moment. Each main card uses its skill once, and the
// first card uses it twice. All these effects can overlap, so they are added up.
DeckBonuses MostBonusesOf(const std::vector<int>& mainCardIds)
{
    int percent = 0;
    std::map<PassiveSkillType, float> passives;
    for (const int id : mainCardIds) {
        const CardMaster* card = CardMaster::Get(id);
        const int firings = id == mainCardIds.front() ? 2 : 1;
        percent += firings * (card->SkillParameter()->ScoreUpRate + card->SkillParameter()->PerfectScoreUpRate);
        float& strongest = passives[card->PassiveSkill()->Type];
        strongest = std::max(strongest, card->PassiveSkill()->MaxValue);
    }
    return {(1 + 0.01f * static_cast<float>(percent)) * (1 + passives[PassiveSkillType::ScoreUpWithDamage]),
            1 + passives[PassiveSkillType::AutoScoreUp]};
}

double SecondsOf(const Play& play)
{
    std::vector<const MusicMaster*> songs;
    for (const ChartMaster* chart : play.Charts())
        songs.push_back(chart->Music());
    if (const auto section = play.Section(); songs.size() == 1 && section != ChartSectionType::Full)
        if (const auto* stretch = MusicMixMaster::GetOrDefault({songs[0]->Id, section}))
            return stretch->EndTime - stretch->StartTime;

    double seconds = 0;
    for (const auto& stretch : MusicMixMaster::CreateMixListWithHidden(songs))
        if (stretch)
            seconds += stretch->EndTime - (songs.size() == 1 ? 0 : stretch->StartTime);
    return seconds;
}

// The console command `curtain`: lets players finish their open plays at once, as if the plays had begun a day ago.
// Only the timers of the plays change. The stored start dates stay, because they decide for which game day and for
// which event a play counts.
std::string LetSongsEnd(Call& call, const CommandWords&)
{
    const TimeSpan longAgo = call.Server().Clock().Steady() - TimeSpan::FromDays(1);
    call.Store().Run("INSERT OR REPLACE INTO play_timers SELECT id, ? FROM plays WHERE finished IS NULL",
                     {longAgo.Ticks()});
    return {};
}

const Service service([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS plays (id INTEGER PRIMARY KEY AUTOINCREMENT, user INTEGER, play BLOB, "
                  "started INTEGER, finished INTEGER);"
                  "CREATE TEMP TABLE IF NOT EXISTS play_timers (play INTEGER PRIMARY KEY, began INTEGER)");
    routes.Command("curtain: lets all running lives finish at once, as if their songs were over", LetSongsEnd);
});

} // namespace

const EnumTable& DescribeEnum(PlayKind)
{
    using enum PlayKind;
    static const EnumTable table{
        {Solo, "Solo"}, {Multi, "Multi"}, {Quest, "Quest"}, {Tower, "Tower"}, {DJSimulator, "DJSimulator"},
    };
    return table;
}

LiveCalculator::Charts ChartsOf(const std::vector<int>& chartIds)
{
    LiveCalculator::Charts charts;
    for (const int id : chartIds)
        charts.push_back(ChartMaster::Get(id));
    return charts;
}

ChartSectionType Play::Section() const
{
    if (Kind == PlayKind::Quest)
        if (const QuestBlockMaster* block = QuestBlockMaster::GetOrDefault(StageId))
            return block->ChartSection;
    return TutorialPhaseExtensions::IsMainTutorialEnded(Player::Data->TutorialPhase) ? ChartSectionType::Full
                                                                                     : ChartSectionType::End;
}

const RecordTable<Play>& Play::Describe()
{
    static const RecordTable<Play> table{
        "Play",
        {0, "ChartIds", &Play::ChartIds},
        {1, "MainCardIds", &Play::MainCardIds},
        {2, "DeckPower", &Play::DeckPower},
        {3, "SpentStamina", &Play::SpentStamina},
        {4, "AssistStatus", &Play::AssistStatus},
        {5, "Kind", &Play::Kind},
        {6, "EventAggregationId", &Play::EventAggregationId},
        {7, "RoomId", &Play::RoomId},
        {8, "StageId", &Play::StageId},
        {9, "BoothOwnerId", &Play::BoothOwnerId},
        {10, "SetlistTitle", &Play::SetlistTitle},
        {11, "SpentTickets", &Play::SpentTickets},
        {12, "TowerId", &Play::TowerId},
        {13, "SharedCardIds", &Play::SharedCardIds},
        {14, "Companions", &Play::Companions},
        {15, "DeckParameters", &Play::DeckParameters},
        {16, "DeckCardIds", &Play::DeckCardIds},
        {17, "DueStamina", &Play::DueStamina},
    };
    return table;
}

bool Play::IsLesson() const
{
    return ChartIds.size() == 1 && Charts().front()->Music()->IsLesson();
}

std::int64_t Play::Open(Call& call) const
{
    const std::int64_t id = call.Store().Insert("INSERT INTO plays (user, play, started) VALUES (?, ?, ?)",
                                                {call.UserId(), SerializePlain(*this), call.Now()});
    call.Store().Run("INSERT INTO play_timers VALUES (?, ?)", {id, call.Server().Clock().Steady().Ticks()});
    return id;
}

Play Play::Close(Call& call, std::int64_t playId, const std::set<PlayKind>& kinds)
{
    const auto rows = call.Store().Select<Bytes, Date>("SELECT play, started FROM plays WHERE id = ? AND user = ?",
                                                       {playId, call.UserId()});
    Require(!rows.empty(), ApiStatusCode::BadRequest);
    const auto& [stored, started] = rows.front();
    Play play = Deserialize<Play>(stored);
    play.Started = started;
    // The duration is measured by the play's timer, because the date may be changed while a song plays. A restart of
    // the server deletes all timers. The duration is then the difference between the dates.
    const auto began = call.Store().Find<std::int64_t>("SELECT began FROM play_timers WHERE play = ?", {playId});
    play.Duration = began ? call.Server().Clock().Steady() - TimeSpan::FromTicks(*began) : call.Now() - started;
    Require(kinds.contains(play.Kind), ApiStatusCode::BadRequest, "The play is of another kind");
    // An update may have removed a chart or a card from the tables while the song played.
    const auto hasCard = [](int id) { return CardMaster::GetOrDefault(id) != nullptr; };
    Require(std::ranges::all_of(play.ChartIds, [](int id) { return ChartMaster::GetOrDefault(id) != nullptr; })
                && std::ranges::all_of(play.MainCardIds, hasCard) && std::ranges::all_of(play.SharedCardIds, hasCard),
            ApiStatusCode::TermsNotValid, "The song or a card has been withdrawn");
    if (play.DueStamina > 0)
        play.Pay(call, playId);
    const int closed =
        call.Store().Run("UPDATE plays SET finished = ? WHERE id = ? AND finished IS NULL", {call.Now(), playId});
    Require(closed == 1, ApiStatusCode::LiveAlreadyEnded);
    return play;
}

void Play::Pay(Call& call, std::int64_t playId)
{
    const int due = std::exchange(DueStamina, 0);
    if (!call.Store().Find<std::int64_t>("SELECT id FROM plays WHERE id = ? AND finished IS NULL", {playId}))
        return;
    SpentStamina += SpendStaminaUpTo(call, due);
    call.Store().Run("UPDATE plays SET play = ? WHERE id = ?", {SerializePlain(*this), playId});
}

void Play::Abandon(Call& call, std::int64_t playId)
{
    call.Store().Run("UPDATE plays SET finished = ? WHERE id = ? AND user = ? AND finished IS NULL",
                     {call.Now(), playId, call.UserId()});
}

void Play::CheckScore(const ScoreData& score) const
{
    const auto check = [](bool holds, std::string_view what) { Require(holds, ApiStatusCode::BadRequest, what); };
    const auto charts = Charts();
    const EvaluationCounts counts = score.GetEvaluationCounts();
    std::int64_t judged = 0;
    std::int64_t connected = 0;
    for (std::size_t index = 0; index < counts.size(); ++index) {
        check(counts[index] >= 0, "A count is negative");
        judged += counts[index];
        connected += EvaluationExtensions::IsConnected(static_cast<Evaluation>(index)) ? counts[index] : 0;
    }

    // The counts may add up to fewer notes than the charts have. Some notes are not judged: those that an assist plays,
    // the rest of a hold that was released, and notes outside the part of the song that is played.
    const int notes = LiveCalculator::GetTotalNoteCount(charts);
    check(judged <= notes, "The counts do not add up");
    check(score.MaxCombo >= 0 && score.MaxCombo <= connected, "The combo does not fit the counts");
    check(score.Hp >= 0, "The life is negative");

    // The rest of this function checks that the score is not higher than possible. For this, each note counts as if it
    // had been hit at the end of the longest combo, with all skills active.
    DeckBonuses bonuses = MostBonusesOf(MainCardIds);
    if (!SharedCardIds.empty())
        bonuses.Score *= MostBonusesOf(SharedCardIds).Score * MostOfFever;
    const float baseScore = notes > 0 ? LiveCalculator::GetBaseScore(DeckPower, charts, notes) : 0;
    const auto mostFor = [&](std::int64_t count, Evaluation evaluation, float multiplier) {
        const int each = LiveCalculator::GetSingleTapScore(baseScore, score.MaxCombo, evaluation, multiplier);
        // The client multiplies in another order. So its rounded score for a note may be higher by one.
        return each == 0 ? 0 : count * (std::int64_t{each} + 1);
    };
    std::int64_t mostScore = 0;
    for (std::size_t index = 0; index < counts.size(); ++index)
        mostScore += mostFor(counts[index], static_cast<Evaluation>(index), bonuses.Score);
    if (HasAssistedNotes())
        mostScore += mostFor(notes - judged, Evaluation::Perfect,
                             bonuses.Score * bonuses.Assist * LiveCalculator::AssistScoreMultiplier);
    check(score.Score >= 0 && score.Score <= mostScore, "The score does not fit the counts and the deck");
}

void Play::CheckFinish(const ScoreData& score) const
{
    CheckScore(score);
    // Even a live that is failed goes on to the end of its songs.
    Require(HasTaken(LeastSeconds()), ApiStatusCode::ConditionNotSatisfied, "The songs take longer than that");
}

double Play::LeastSeconds() const
{
    return 0.9 * SecondsOf(*this);
}

bool Play::HasAssistedNotes() const
{
    return (AssistStatus & NoteAssists) != 0;
}

ClearInfo Play::Judge(const ScoreData& score) const
{
    const int notes = LiveCalculator::GetTotalNoteCount(Charts());
    const EvaluationCounts counts = score.GetEvaluationCounts();
    const bool isAssisted = (AssistStatus & (NoteAssists | NoSpeedChanges)) != 0;
    const ClearRank rank = LiveCalculator::CalculateClearRank(score.Hp, score.MaxCombo, notes, counts, isAssisted);
    return {
        .Score = score.Score,
        .MaxCombo = score.MaxCombo,
        .ClearCount = rank == ClearRank::NotClear ? 0 : 1,
        .SoloScore = Kind == PlayKind::Multi ? 0 : score.Score,
        .ClearRank = rank,
        .TechnicalScore = LiveCalculator::CalculateTechnicalScore(counts, notes, (AssistStatus & NoSpeedChanges) != 0),
    };
}

} // namespace Server
