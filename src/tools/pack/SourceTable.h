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

// The rows of one master table, read from its source files. Each row stores the lines that it comes from, so that
// messages can name them. content/tables/README.md describes the files.
class SourceTable {
public:
    struct Row {
        const void* ValueOf(const Member& member) const { return member.In(Record.get()); }
        // The line on which the row sets the member. If the row does not set it, the first line of the row.
        const SourceLine& LineOf(const Member& member) const;

        std::shared_ptr<void> Record;
        SourceLine Start;
        std::map<const Member*, SourceLine> Given;
    };

    // The EndDate of rows that do not set one.
    static Date NoEnd() { return {2099, 12, 31, 23, 59, 59}; }

    explicit SourceTable(const MasterTable& table) : _table(&table) {}

    // Adds the rows of one file. Rows with an error are left out and reported.
    void Read(const std::filesystem::path& file, Problems& problems);

    const RecordDescription& Description() const { return _table->Type().Row->Record(); }
    // A foreign key may be named without its ending "PrimaryKey". Throws a Problem when there is no such member.
    const Member& MemberNamed(const std::string& name, const SourceLine& where) const;
    // Returns a record in which all members are zero or empty. Only StartDate and EndDate are set, to 2020 and the end
    // of 2099.
    std::shared_ptr<void> BlankRecord() const;
    const std::vector<Row>& Rows() const { return _rows; }
    bool Has(const MasterKey& key) const { return _lineOfKey.contains(key); }
    // Null when no row has this key.
    const Row* Find(const MasterKey& key) const;

    // Returns the content of the packed table file, before it is encrypted.
    Bytes Write() const;

private:
    // The columns and defaults for the rows that follow. "columns" and "default" lines change them.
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

// All master tables of the program, by name. A table without a source file is included, with no rows.
using SourceTables = std::map<std::string, SourceTable>;

} // namespace Packer
