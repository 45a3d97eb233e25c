#pragma once

#include <vector>

#include "master/MasterBase.h"

void FillUntypedTable(Orvel::AssetManagement::MasterTable& table, const std::vector<const void*>& rows);

// Replaces all rows of a table for the rest of the test:
//
//     FillTable<UnitMaster>({{.Id = 1, .Name = "A"}, {.Id = 2, .Name = "B"}});
template <class Row> void FillTable(const std::vector<Row>& rows)
{
    std::vector<const void*> untyped;
    for (const Row& row : rows)
        untyped.push_back(&row);
    FillUntypedTable(Row::UntypedTable(), untyped);
}

// Changes the present rows of a table for the rest of the test. `change` is called with all rows, as a
// std::vector<Row>&.
template <class Row, class Change> void EditTable(Change change)
{
    std::vector<Row> rows = Row::Select([](const Row* row) { return *row; });
    change(rows);
    FillTable(rows);
}

// Makes all tables read the game's own content, as the build has packed it. This drops the rows of earlier FillTable()
// calls, so call it first.
void UsePackedTables();
