#include "master/testing/FillTable.h"

#include "master/MasterLoader.h"
#include "shared/resources/PublishedRevision.h"

using namespace Orvel::AssetManagement;

void FillUntypedTable(MasterTable& table, const std::vector<const void*>& rows)
{
    MasterLoader::SetSource(
        [former = MasterLoader::SetSource({}), filled = MasterLoader::PathOf(table.Name()),
         file = table.Write(rows)](const std::string& path) { return path == filled ? file : former(path); });
    table.ClearCache();
}

void UsePackedTables()
{
    PublishedRevision::Current(PublishedRevision::TestFolder()).value().UseTables();
}
