#include "tools/pack/TableChecks.h"

#include "core/Format.h"
#include "core/Serializer.h"
#include "core/Strings.h"
#include "master/RecurringDate.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/items/StockMaster.h"
#include "master/missions/GoalCondition.h"
#include "master/system/ConditionMaster.h"
#include "shared/helpers/CommonTextType.h"
#include "tools/pack/RewardTargets.h"
#include "tools/pack/StockUses.h"
#include "tools/pack/WordValue.h"

namespace Packer {
namespace {

using Codecs::As;
using Kind = Codec::Kind;
using Row = SourceTable::Row;

void ForEachValue(const Row& row, const Member& member, FunctionRef<void(const Codec&, const void*)> visit)
{
    const Codec& type = *member.Type;
    if (type.Is == Kind::List)
        type.Visit(row.ValueOf(member), [&](const void*, const void* element) { visit(*type.Element, element); });
    else
        visit(type, row.ValueOf(member));
}

const Member& MemberOfKind(const SourceTable& table, const Word& name, std::initializer_list<Kind> kinds)
{
    const Member& member = table.MemberNamed(name.Text, name.Where);
    const Codec& type = member.Type->Is == Kind::List ? *member.Type->Element : *member.Type;
    if (std::ranges::find(kinds, type.Is) == kinds.end())
        throw Problem(name.Where, fmt::format("this check does not work for the type of {}", member.Name));
    return member;
}

Bytes BytesOf(const Member& member, const void* record)
{
    return Serialize(*member.Type, member.In(record));
}

// Returns how many arguments the game passes to the text that `row` replaces. Each row of the table replaces one of the
// common texts that are built into the game.
int CommonTextArguments(const SourceTable& table, const Row& row)
{
    const Member& id = table.MemberNamed("Id", row.Start);
    const auto text = static_cast<CommonTextType>(id.Type->GetInteger(row.ValueOf(id)));
    if (!IsDefined(text))
        throw Problem(row.Start, fmt::format("there is no common text {}", EnumName(text)));
    return CountPlaceholders(EnumText(text)).value_or(0);
}

// Returns the paths that a pattern such as "icon_{Id:D5}.png" gives for a row. The braces contain the name of a member.
// If this member is a list, there is one path for each element. If it is an empty text, there is no path.
std::vector<std::string> FillPattern(const SourceTable& table, const Row& row, const Word& pattern)
{
    std::vector<std::string> pieces = Split(pattern.Text, '{');
    std::vector<std::string> paths{pieces.front()};
    for (const std::string& piece : std::span(pieces).subspan(1)) {
        const std::vector<std::string> halves = Split(piece, '}');
        if (halves.size() != 2)
            throw Problem(pattern.Where, "this path has an unmatched brace");
        const std::vector<std::string> parts = Split(halves.front(), ':');
        const Member& member = MemberOfKind(table, {.Where = pattern.Where, .Text = parts.front()},
                                            {Kind::Integer, Kind::Enum, Kind::Text});

        std::vector<std::string> longer;
        ForEachValue(row, member, [&](const Codec& type, const void* value) {
            const std::string text = type.Is == Kind::Text
                                         ? As<std::string>(value)
                                         : FormatArgument(type.GetInteger(value)).ToString(At(parts, 1));
            for (const std::string& path : paths)
                if (!text.empty())
                    longer.push_back(path + text + halves.back());
        });
        paths = std::move(longer);
    }
    return paths;
}

// Whether the row meets all conditions, each written as Member=value.
bool Meets(const SourceTable& table, const Row& row, std::span<const Word> conditions)
{
    return std::ranges::all_of(conditions, [&](const Word& condition) {
        const Member& member = table.MemberNamed(condition.Name, condition.Where);
        const std::shared_ptr<void> wanted = table.BlankRecord();
        ReadWord(condition, *member.Type, member.In(wanted.get()));
        return BytesOf(member, wanted.get()) == BytesOf(member, row.Record.get());
    });
}

// The conditions as part of a message, each with a space before it, such as " Type=Liquid SpareId=0".
std::string TextOf(std::span<const Word> conditions)
{
    std::string text;
    for (const Word& condition : conditions)
        text += fmt::format(" {}={}", condition.Name, condition.Text);
    return text;
}

// Describes the numbers that ConditionMaster::Value contains in conditions of one category. There must be at least
// `Count` numbers. If the first number is the id of a row, `Table` is the name of the row's table. Otherwise `Table` is
// null. In conditions for a story, the first two numbers together are the key of the row.
struct ConditionNumbers {
    std::size_t Count = 0;
    const char* Table = nullptr;
};

ConditionNumbers NumbersOf(ConditionCategory category)
{
    switch (category) {
    case ConditionCategory::UserLevel:
        return {1};
    case ConditionCategory::UnitLevel:
        return {2, "UnitMaster"};
    case ConditionCategory::ClubItem:
        return {2, "ClubItemMaster"};
    case ConditionCategory::Story:
        return {2, "EpisodeMaster"};
    case ConditionCategory::EventPoint:
        // Value[1] is the number of points. Value[0] is not used, because the points always belong to the event that
        // has the condition.
        return {2};
    case ConditionCategory::CharacterRank:
        return {2, "CharacterMaster"};
    default:
        return {};
    }
}

} // namespace

void TableChecks::Run()
{
    for (const std::filesystem::path& file : _sources.Checks)
        for (const Statement& words : ReadStatements(file, _problems))
            _problems.Collect([&] { RunLine(words); });
    CheckForeignKeys();
}

void TableChecks::RunLine(const Statement& words)
{
    const Word& check = words.front();
    if (words.size() < (check.Is("needed") ? 2 : 3))
        throw Problem(check.Where, "a check must name a table, and then a member or a path");
    const SourceTable& table = TableNamed(words[1]);
    const Words rest = Words(words).subspan(2);

    constexpr std::size_t Any = std::numeric_limits<std::size_t>::max();
    const struct {
        const char* Name;
        std::size_t Fewest, Most; // how many words may follow the name of the table
        std::function<void()> Run;
        const char* OnlyTable = nullptr; // null when the check is for all tables
    } checks[] = {
        {"sorted", 1, Any, [&] { CheckSorted(table, rest, false); }},
        {"numbered", 1, Any, [&] { CheckSorted(table, rest, true); }},
        {"given", 1, Any, [&] { CheckGiven(table, rest); }},
        {"filled", 2, Any, [&] { CheckFilled(table, TableNamed(rest[0]), rest.subspan(1)); }},
        {"needed", 0, Any, [&] { CheckNeeded(table, rest, check.Where); }},
        {"refers", 2, Any, [&] { CheckReferences(table, rest.first(rest.size() - 1), TableNamed(rest.back())); }},
        {"optional", 1, Any, [&] { AddOptionalKeys(table, rest); }},
        {"below", 4, 4, [&] { CheckBelow(table, rest); }},
        {"lasting", 2, 2, [&] { CheckLasting(table, rest); }},
        {"goals", 1, 1, [&] { CheckGoals(table, rest[0]); }},
        {"format", 2, 2, [&] { CheckFormats(table, rest[0], rest[1]); }},
        {"told", 1, 1, [&] { CheckTold(table, rest[0]); }},
        {"conditions", 1, 1, [&] { CheckConditions(table, rest[0]); }, "ConditionMaster"},
        {"rewards", 2, 2, [&] { CheckRewards(table, rest[0], rest[1]); }},
        {"spendable", 1, Any, [&] { CheckSpendable(table, rest); }, "StockMaster"},
        {"file", 1, Any, [&] { CheckFiles(table, rest[0], rest.subspan(1), true); }},
        {"media", 1, Any, [&] { CheckFiles(table, rest[0], rest.subspan(1), _sources.HasMedia); }},
    };
    for (const auto& [name, fewest, most, run, onlyTable] : checks)
        if (check.Is(name) && fewest <= rest.size() && rest.size() <= most && (!onlyTable || words[1].Is(onlyTable)))
            return run();
    throw Problem(check.Where,
                  "there is no such check, or it has the wrong number of words; see content/tables/README.md");
}

// Checks the order of the rows in a table:
// - "sorted SkillExpMaster TotalExp": TotalExp never falls from row to row. With "TotalExp=0", the first
//   TotalExp must not be above 0.
// - "numbered SkillExpMaster Level": Level is 1, 2, 3 and so on. With "Level=0", it is 0, 1, 2 and so on.
// - "within RarityId" after either of these: the rows of each RarityId are checked separately.
void TableChecks::CheckSorted(const SourceTable& table, Words words, bool areNumbered)
{
    if (words.size() > 1 && !words[1].Is("within"))
        throw Problem(words[1].Where, fmt::format("expected \"within\", found \"{}\"", words[1].Text));
    Word name = words.front();
    std::optional<int> first;
    if (areNumbered)
        first = 1;
    if (!name.Name.empty()) {
        ReadWord(name, CodecOf<int>(), &first.emplace());
        name.Text = name.Name;
    }
    const Member& member = MemberOfKind(table, name, {Kind::Integer, Kind::Enum});
    std::vector<const Member*> groupedBy;
    for (const Word& other : words.subspan(std::min<std::size_t>(2, words.size())))
        groupedBy.push_back(&table.MemberNamed(other.Text, other.Where));

    std::map<std::vector<Bytes>, std::int64_t> latestOfGroup;
    for (const Row& row : table.Rows()) {
        std::vector<Bytes> group;
        for (const Member* each : groupedBy)
            group.push_back(BytesOf(*each, row.Record.get()));
        ForEachValue(row, member, [&](const Codec& type, const void* value) {
            const std::int64_t number = type.GetInteger(value);
            const auto [latest, isFirst] = latestOfGroup.try_emplace(group, number);
            const std::int64_t next = isFirst ? first.value_or(number) : areNumbered ? latest->second + 1 : number;
            if (number < latest->second)
                _problems.Add(row.Start, fmt::format("rows must be in ascending order of {}, but {} comes after {}",
                                                     member.Name, number, latest->second));
            else if (areNumbered ? number != next : number > next)
                _problems.Add(row.Start,
                              fmt::format("{} is {}, but must be {} here, because players {}", member.Name, number,
                                          next, isFirst ? "start with this number" : "go from one number to the next"));
            latest->second = number;
        });
    }
}

void TableChecks::CheckReferences(const SourceTable& table, Words names, const SourceTable& target)
{
    for (const Word& name : names)
        CheckKeys(table, MemberOfKind(table, name, {Kind::Integer, Kind::Enum}), target, true);
}

void TableChecks::CheckKeys(const SourceTable& table, const Member& member, const SourceTable& target, bool mayBeZero)
{
    for (const Row& row : table.Rows()) {
        ForEachValue(row, member, [&](const Codec& type, const void* value) {
            const int key = type.GetInteger(value);
            if (!target.Has({key}) && !(mayBeZero && key == 0))
                _problems.Add(row.LineOf(member), fmt::format("{} names {} {}, which does not exist", member.Name,
                                                              target.Description().Name(), key));
        });
    }
}

void TableChecks::AddOptionalKeys(const SourceTable& table, Words names)
{
    for (const Word& name : names)
        _optionalKeys.insert(&table.MemberNamed(name.Text, name.Where));
}

// Checks that a number is less than a limit in another table. With "below RaidBossHpBonusMaster Hp AggregationId
// RaidBossMaster Hp", the Hp of each bonus must be less than the Hp of the raid boss to which the bonus's AggregationId
// refers.
void TableChecks::CheckBelow(const SourceTable& table, Words words)
{
    const Member& member = MemberOfKind(table, words[0], {Kind::Integer});
    const Member& key = MemberOfKind(table, words[1], {Kind::Integer});
    const SourceTable& target = TableNamed(words[2]);
    const Member& limit = MemberOfKind(target, words[3], {Kind::Integer});
    for (const Row& row : table.Rows()) {
        const Row* other = target.Find({static_cast<int>(key.Type->GetInteger(row.ValueOf(key)))});
        if (!other)
            continue;
        const std::int64_t highest = limit.Type->GetInteger(other->ValueOf(limit));
        if (const std::int64_t number = member.Type->GetInteger(row.ValueOf(member)); number >= highest)
            _problems.Add(row.LineOf(member),
                          fmt::format("{} is {}, but must be less than the {} of its {}, which is {}", member.Name,
                                      number, limit.Name, target.Description().Name(), highest));
    }
}

void TableChecks::CheckGiven(const SourceTable& table, Words names)
{
    for (const Word& name : names) {
        const Member& member = table.MemberNamed(name.Text, name.Where);
        for (const Row& row : table.Rows()) {
            bool isEmpty = true;
            ForEachValue(row, member, [&](const Codec&, const void*) { isEmpty = false; });
            if (isEmpty)
                _problems.Add(row.LineOf(member),
                              fmt::format("{} is empty, but needs at least one value", member.Name));
        }
    }
}

// Checks that each row of `table` has at least one row in `parts` that belongs to it. `words` tell which rows belong
// together:
// - "PanelPrimaryKey 6": the PanelPrimaryKey in `parts` is the Id in `table`. At most 6 rows may belong to one Id.
// - "Id=DeckId": the Id in `parts` is the DeckId in `table`. If DeckId is an optional key, a DeckId of 0 needs no row.
// - "Category=Complete" after either of these: only rows in `parts` whose Category is Complete count.
void TableChecks::CheckFilled(const SourceTable& table, const SourceTable& parts, Words words)
{
    const bool namesRow = words[0].Name.empty();
    const Member& owner = MemberOfKind(table, {.Where = words[0].Where, .Text = namesRow ? "Id" : words[0].Text},
                                       {Kind::Integer, Kind::Enum});
    const Member& key = MemberOfKind(parts, {.Where = words[0].Where, .Text = namesRow ? words[0].Text : words[0].Name},
                                     {Kind::Integer, Kind::Enum});
    Words conditions = words.subspan(1);
    int room = std::numeric_limits<int>::max();
    if (!conditions.empty() && conditions.front().Name.empty()) {
        ReadWord(conditions.front(), CodecOf<int>(), &room);
        conditions = conditions.subspan(1);
    }
    for (const Row& row : table.Rows()) {
        ForEachValue(row, owner, [&](const Codec& type, const void* value) {
            const std::int64_t number = type.GetInteger(value);
            if (number == 0 && _optionalKeys.contains(&owner))
                return;
            const std::string wanted = fmt::format("{}={}{}", key.Name, number, TextOf(conditions));
            const auto count = std::ranges::count_if(parts.Rows(), [&](const Row& part) {
                return key.Type->GetInteger(part.ValueOf(key)) == number && Meets(parts, part, conditions);
            });
            if (count == 0)
                _problems.Add(row.LineOf(owner),
                              fmt::format("{} needs at least one row with {}", parts.Description().Name(), wanted));
            else if (count > room)
                _problems.Add(row.LineOf(owner), fmt::format("{} has {} rows with {}, but only {} can be shown",
                                                             parts.Description().Name(), count, wanted, room));
        });
    }
}

void TableChecks::CheckNeeded(const SourceTable& table, Words conditions, const SourceLine& where)
{
    if (std::ranges::any_of(table.Rows(), [&](const Row& row) { return Meets(table, row, conditions); }))
        return;
    _problems.Add(where, fmt::format("{} needs at least one row{}{}", table.Description().Name(),
                                     conditions.empty() ? "" : " with", TextOf(conditions)));
}

void TableChecks::CheckLasting(const SourceTable& table, Words words)
{
    for (const Row& row : table.Rows())
        if (LastEnd(table, row, words[0]) < LastEnd(table, row, words[1]))
            _problems.Add(row.Start, fmt::format("{} ends before {} does, and then players could not continue",
                                                 words[0].Text, words[1].Text));
}

// Returns the latest EndDate of the rows at the end of a path. The path "Chart.Music" starts at `row`, and follows
// first the foreign key Chart and then the foreign key Music. An empty path leads to `row` itself.
Date TableChecks::LastEnd(const SourceTable& table, const Row& row, const Word& path) const
{
    if (path.Text.empty()) {
        const Date end = As<Date>(row.ValueOf(table.MemberNamed("EndDate", path.Where)));
        return RecurringDate::IsRecurring(end) ? SourceTable::NoEnd() : end;
    }
    const std::size_t dot = std::min(path.Text.find('.'), path.Text.size());
    const Member& key = table.MemberNamed(path.Text.substr(0, dot), path.Where);
    if (!key.ForeignTable)
        throw Problem(path.Where, fmt::format("{} is not a foreign key, so it does not lead to a row", key.Name));
    const SourceTable& target = _tables.at(key.ForeignTable);
    const Word rest{.Where = path.Where, .Text = path.Text.substr(std::min(dot + 1, path.Text.size()))};
    Date last;
    ForEachValue(row, key, [&](const Codec& type, const void* value) {
        // A missing row counts as a row that never ends. This check does not report it, because CheckForeignKeys()
        // does.
        const Row* named = target.Find({static_cast<int>(type.GetInteger(value))});
        last = std::max(last, named ? LastEnd(target, *named, rest) : SourceTable::NoEnd());
    });
    return last;
}

void TableChecks::CheckGoals(const SourceTable& table, const Word& memberName)
{
    const Member& member = MemberOfKind(table, memberName, {Kind::Integer});
    for (const Row& row : table.Rows()) {
        ForEachValue(row, member, [&](const Codec& type, const void* value) {
            if (const int id = type.GetInteger(value); !GoalConditionExtensions::CanBeMet(id))
                _problems.Add(row.LineOf(member),
                              fmt::format("{} is {}, which missions and achievements cannot count", member.Name, id));
        });
    }
}

void TableChecks::CheckFormats(const SourceTable& table, const Word& memberName, const Word& count)
{
    const Member& member = MemberOfKind(table, memberName, {Kind::Text});
    int arguments = 0;
    if (!count.Is("common"))
        ReadWord(count, CodecOf<int>(), &arguments);

    for (const Row& row : table.Rows()) {
        _problems.Collect([&] {
            if (count.Is("common"))
                arguments = CommonTextArguments(table, row);
            ForEachValue(row, member, [&](const Codec&, const void* text) {
                if (!IsFormat(As<std::string>(text), arguments))
                    throw Problem(row.LineOf(member), fmt::format("{} has an unmatched brace, or a placeholder for "
                                                                  "more than the {} argument(s) that the game passes",
                                                                  member.Name, arguments));
            });
        });
    }
}

void TableChecks::CheckTold(const SourceTable& table, const Word& categoryName)
{
    const Member& id = table.MemberNamed("Id", categoryName.Where);
    const SourceTable& episodes = _tables.at("EpisodeMaster");
    EpisodeCategory category{};
    ReadWord(categoryName, CodecOf<EpisodeCategory>(), &category);
    for (const Row& row : table.Rows()) {
        const int key = id.Type->GetInteger(row.ValueOf(id));
        if (!episodes.Has({std::to_underlying(category), key}))
            _problems.Add(row.Start,
                          fmt::format("EpisodeMaster has no episode {} {} for this row", categoryName.Text, key));
    }
    for (const Row& row : episodes.Rows()) {
        const auto& episode = As<EpisodeMaster>(row.Record.get());
        if (episode.Category == category && !table.Has({episode.Id}))
            _problems.Add(row.Start, fmt::format("{} has no row {} that leads to this episode",
                                                 table.Description().Name(), episode.Id));
    }
}

void TableChecks::CheckRewards(const SourceTable& table, const Word& categoryName, const Word& idName)
{
    const Member& category = MemberOfKind(table, categoryName, {Kind::Enum});
    const Member& id = MemberOfKind(table, idName, {Kind::Integer});
    for (const Row& row : table.Rows()) {
        const Shared::Objects::Reward reward{
            .Category = static_cast<RewardCategory>(category.Type->GetInteger(row.ValueOf(category))),
            .Id = static_cast<int>(id.Type->GetInteger(row.ValueOf(id)))};
        if (reward.Category == RewardCategory::Episode && reward.Id == 0 && _optionalKeys.contains(&id))
            continue;
        if (const std::string fault = FaultOf(reward, _tables); !fault.empty())
            _problems.Add(row.LineOf(id), fmt::format("the reward {}", fault));
    }
}

void TableChecks::CheckConditions(const SourceTable& conditions, const Word& valueName)
{
    const Member& member = conditions.MemberNamed(valueName.Text, valueName.Where);
    for (const Row& row : conditions.Rows()) {
        const auto& condition = As<ConditionMaster>(row.Record.get());
        const auto [count, table] = NumbersOf(condition.Category);
        if (condition.Value.size() < count) {
            _problems.Add(row.LineOf(member), fmt::format("{} has {} number(s), but {} needs {}", member.Name,
                                                          condition.Value.size(), EnumName(condition.Category), count));
            continue;
        }
        const bool isStory = condition.Category == ConditionCategory::Story;
        // The first number is usually an id, and an id of 0 means that the condition is always met. In conditions for a
        // story, the first number is a category, so 0 has no special meaning there.
        if (!table || (condition.Value[0] == 0 && !isStory))
            continue;
        const MasterKey key{condition.Value[0], isStory ? condition.Value[1] : 0};
        if (!_tables.at(table).Has(key))
            _problems.Add(row.LineOf(member), fmt::format("{} names {} {}, which does not exist", member.Name, table,
                                                          MasterTable::Named(table)->KeyText(key)));
    }
}

void TableChecks::CheckSpendable(const SourceTable& stocks, Words conditions)
{
    const std::map<int, Date> lastUses = LastUses(_tables);
    for (const Row& row : stocks.Rows()) {
        const auto& stock = As<StockMaster>(row.Record.get());
        const auto lastUse = lastUses.find(stock.Id);
        if (Meets(stocks, row, conditions) && (lastUse == lastUses.end() || lastUse->second < stock.EndDate))
            _problems.Add(row.Start,
                          fmt::format("players can still own StockMaster {} when the last draw, exchange, quest or "
                                      "training that uses it is over. End it earlier, or extend one of those",
                                      stock.Id));
    }
}

void TableChecks::CheckFiles(const SourceTable& table, const Word& pattern, Words conditions, bool mustExist)
{
    for (const Row& row : table.Rows()) {
        if (!Meets(table, row, conditions))
            continue;
        for (const std::string& path : FillPattern(table, row, pattern))
            if (mustExist && !_sources.Files.contains(path))
                _problems.Add(row.Start, fmt::format("the file {} is missing", path));
    }
}

void TableChecks::CheckForeignKeys()
{
    for (const auto& [name, table] : _tables)
        for (const Member& member : table.Description().Members())
            if (member.ForeignTable)
                CheckKeys(table, member, _tables.at(member.ForeignTable), _optionalKeys.contains(&member));
}

const SourceTable& TableChecks::TableNamed(const Word& name) const
{
    if (!_tables.contains(name.Text))
        throw Problem(name.Where, fmt::format("there is no table {}", name.Text));
    return _tables.at(name.Text);
}

} // namespace Packer
