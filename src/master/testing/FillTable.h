#pragma once

#include <vector>

#include "master/MasterBase.h"

void FillUntypedTable(Orvel::AssetManagement::MasterTable& table, const std::vector<const void*>& rows);

// Gives a table these rows for the rest of the test, whatever its file says:
//
//     FillTable<UnitMaster>({{.Id = 1, .Name = "A"}, {.Id = 2, .Name = "B"}});
template <class Row> void FillTable(const std::vector<Row>& rows)
{
    std::vector<const void*> untyped;
    for (const Row& row : rows)
        untyped.push_back(&row);
    FillUntypedTable(Row::UntypedTable(), untyped);
}

// The same, beginning with the rows that the table has: change(std::vector<Row>&) edits them.
template <class Row, class Change> void EditTable(Change change)
{
    std::vector<Row> rows = Row::Select([](const Row* row) { return *row; });
    change(rows);
    FillTable(rows);
}

// Lets all tables read the game's own content, as the build has packed it. Call it before filling any.
void UsePackedTables();
