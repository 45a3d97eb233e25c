#pragma once

#include <filesystem>
#include <set>

#include "tools/pack/SourceTable.h"
#include "tools/pack/Sources.h"

namespace Packer {

// Reports rows that would cause errors in the game. Every foreign key must refer to an existing row, or be 0 if a
// checks.txt file marks it as optional. Further checks are listed in the checks.txt files; content/tables/README.md
// describes their lines.
class TableChecks {
public:
    TableChecks(const SourceTables& tables, const Sources& sources, Problems& problems)
        : _tables(tables), _sources(sources), _problems(problems)
    {
    }

    void Run();

private:
    using Words = std::span<const Word>;

    void RunLine(const Statement& words);
    void CheckSorted(const SourceTable& table, Words words, bool areNumbered);
    void CheckReferences(const SourceTable& table, Words names, const SourceTable& target);
    void CheckKeys(const SourceTable& table, const Member& member, const SourceTable& target, bool mayBeZero);
    void AddOptionalKeys(const SourceTable& table, Words names);
    void CheckBelow(const SourceTable& table, Words words);
    void CheckGiven(const SourceTable& table, Words names);
    void CheckFilled(const SourceTable& table, const SourceTable& parts, Words words);
    void CheckNeeded(const SourceTable& table, Words conditions, const SourceLine& where);
    void CheckLasting(const SourceTable& table, Words words);
    void CheckGoals(const SourceTable& table, const Word& memberName);
    void CheckFormats(const SourceTable& table, const Word& memberName, const Word& count);
    void CheckTold(const SourceTable& table, const Word& categoryName);
    void CheckRewards(const SourceTable& table, const Word& categoryName, const Word& idName);
    void CheckConditions(const SourceTable& conditions, const Word& valueName);
    void CheckSpendable(const SourceTable& stocks, Words conditions);
    void CheckFiles(const SourceTable& table, const Word& pattern, Words conditions, bool mustExist);
    void CheckForeignKeys();

    Date LastEnd(const SourceTable& table, const SourceTable::Row& row, const Word& path) const;
    const SourceTable& TableNamed(const Word& name) const;

    const SourceTables& _tables;
    const Sources& _sources;
    Problems& _problems;
    std::set<const Member*> _optionalKeys;
};

} // namespace Packer
