#include "tools/pack/SourceTable.h"

#include "tools/pack/WordValue.h"

namespace Packer {
namespace {

void Set(const Member& member, void* record, const Word& word)
{
    try {
        ReadWord(word, *member.Type, member.In(record));
    } catch (const Problem& problem) {
        throw Problem(problem.Where, fmt::format("{}: {}", member.Name, problem.Message));
    }
}

} // namespace

const SourceLine& SourceTable::Row::LineOf(const Member& member) const
{
    return Given.contains(&member) ? Given.at(&member) : Start;
}

void SourceTable::Read(const std::filesystem::path& file, Problems& problems)
{
    Shape shape;
    for (const Statement& words : ReadStatements(file, problems)) {
        if (words.front().Is("columns")) {
            // If a "columns" line is wrong, the rest of the file is skipped. Otherwise, every row below it would be
            // reported too.
            const std::size_t known = problems.Messages().size();
            problems.Collect([&] { ReadColumns(std::span(words).subspan(1), shape); });
            if (problems.Messages().size() > known)
                return;
        } else if (words.front().Is("default")) {
            problems.Collect([&] { ReadDefaults(std::span(words).subspan(1), shape); });
        } else {
            problems.Collect([&] { ReadRow(words, shape); });
        }
    }
}

const Member& SourceTable::MemberNamed(const std::string& name, const SourceLine& where) const
{
    for (const std::string& candidate : {name, name + "PrimaryKey"})
        if (const Member* member = Description().Find(candidate))
            return *member;

    std::vector<std::string_view> names;
    for (const Member& member : Description().Members())
        names.push_back(member.Name);
    throw Problem(where,
                  fmt::format("{} has no member \"{}\", only {}", Description().Name(), name, fmt::join(names, ", ")));
}

void SourceTable::ReadColumns(std::span<const Word> words, Shape& shape) const
{
    shape.Columns.clear();
    for (const Word& word : words)
        shape.Columns.push_back(&MemberNamed(word.Text, word.Where));
}

void SourceTable::ReadDefaults(std::span<const Word> words, Shape& shape) const
{
    if (words.empty())
        shape.Defaults.clear();
    for (const Word& word : words) {
        if (word.Name.empty())
            throw Problem(word.Where, "a default must be written as Member=value");
        const Member& member = MemberNamed(word.Name, word.Where);
        // Sets the value once as a test. So a wrong default is reported for this line, and not for every row.
        Set(member, BlankRecord().get(), word);
        shape.Defaults[&member] = word;
    }
}

void SourceTable::ReadRow(const Statement& words, const Shape& shape)
{
    Row row{BlankRecord(), words.front().Where};
    for (const auto& [member, word] : shape.Defaults)
        Set(*member, row.Record.get(), word);

    std::size_t column = 0;
    for (const Word& word : words) {
        if (word.Name.empty() && column == shape.Columns.size())
            throw Problem(
                word.Where,
                fmt::format("there is no column for \"{}\"; a text that contains spaces must be in quotes", word.Text));
        const Member& member = word.Name.empty() ? *shape.Columns[column++] : MemberNamed(word.Name, word.Where);
        if (word.Is("-"))
            continue;
        if (!row.Given.emplace(&member, word.Where).second)
            throw Problem(word.Where, fmt::format("{} is given twice", member.Name));
        Set(member, row.Record.get(), word);
    }

    const MasterKey key = _table->Type().KeyOf(row.Record.get());
    if (const auto [first, isNew] = _lineOfKey.emplace(key, row.Start); !isNew)
        throw Problem(row.Start, fmt::format("the key {} is already used in {}:{}", _table->KeyText(key),
                                             first->second.File, first->second.Number));
    _rows.push_back(std::move(row));
}

std::shared_ptr<void> SourceTable::BlankRecord() const
{
    std::shared_ptr<void> record = _table->Type().Create();
    _table->Type().Row->SetZero(record.get());
    const std::pair<std::string_view, Date> term[] = {{"StartDate", Date(2020, 1, 1)}, {"EndDate", NoEnd()}};
    for (const auto& [name, date] : term)
        if (const Member* member = Description().Find(name); member && member->Type->Is == Codec::Kind::Date)
            Codecs::As<Date>(member->In(record.get())) = date;
    return record;
}

const SourceTable::Row* SourceTable::Find(const MasterKey& key) const
{
    const auto found =
        std::ranges::find_if(_rows, [&](const Row& row) { return _table->Type().KeyOf(row.Record.get()) == key; });
    return found == _rows.end() ? nullptr : &*found;
}

Bytes SourceTable::Write() const
{
    std::vector<const void*> records;
    for (const Row& row : _rows)
        records.push_back(row.Record.get());
    return _table->Write(records);
}

} // namespace Packer
