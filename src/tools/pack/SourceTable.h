#pragma once

#include <filesystem>
#include <map>
#include <memory>
#include <vector>

#include "core/RecordTable.h"
#include "master/MasterTable.h"
#include "tools/pack/Statement.h"

namespace Packer {

using Member = RecordDescription::Member;
using Orvel::AssetManagement::MasterKey;
using Orvel::AssetManagement::MasterTable;

// The rows of one master table as its source files give them, each with the lines where it stands.
// content/tables/README.md describes the files.
class SourceTable {
public:
    struct Row {
        const void* ValueOf(const Member& member) const { return member.In(Record.get()); }
        // Where the member was given, or else where the row begins.
        const SourceLine& LineOf(const Member& member) const;

        std::shared_ptr<void> Record;
        SourceLine Start;
        std::map<const Member*, SourceLine> Given;
    };

    // The EndDate of a row that gives none.
    static Date NoEnd() { return {2099, 12, 31, 23, 59, 59}; }

    explicit SourceTable(const MasterTable& table) : _table(&table) {}

    // Adds the rows of one file, but for those that have a problem.
    void Read(const std::filesystem::path& file, Problems& problems);

    const RecordDescription& Description() const { return _table->Type().Row->Record(); }
    // A foreign key may be named without its ending "PrimaryKey". Throws a Problem when there is no such member.
    const Member& MemberNamed(const std::string& name, const SourceLine& where) const;
    // All zero, but with a term that never ends.
    std::shared_ptr<void> BlankRecord() const;
    const std::vector<Row>& Rows() const { return _rows; }
    bool Has(const MasterKey& key) const { return _lineOfKey.contains(key); }
    // Null when there is none.
    const Row* Find(const MasterKey& key) const;

    // The table's file, before it is enciphered.
    Bytes Write() const;

private:
    // What the lines above have said about the rows that follow.
    struct Shape {
        std::vector<const Member*> Columns;
        std::map<const Member*, Word> Defaults;
    };

    void ReadColumns(std::span<const Word> words, Shape& shape) const;
    void ReadDefaults(std::span<const Word> words, Shape& shape) const;
    void ReadRow(const Statement& words, const Shape& shape);

    const MasterTable* _table;
    std::vector<Row> _rows;
    std::map<MasterKey, SourceLine> _lineOfKey;
};

// Every table of the program by its name; one without a source has no rows.
using SourceTables = std::map<std::string, SourceTable>;

} // namespace Packer
