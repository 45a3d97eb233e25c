#include "tools/pack/Packer.h"

#include "core/Files.h"
#include "master/MasterLoader.h"
#include "tools/pack/Bundles.h"
#include "tools/pack/ServerChecks.h"
#include "tools/pack/TableChecks.h"

namespace Packer {
namespace {

using namespace Orvel::AssetManagement;

SourceTables ReadTables(const Sources& sources, Problems& problems)
{
    SourceTables tables;
    for (const MasterTable* table : MasterTable::All())
        tables.emplace(table->Name(), *table);

    for (const auto& [table, files] : sources.Tables) {
        for (const auto& [name, file] : files) {
            if (tables.contains(table))
                tables.at(table).Read(file, problems);
            else
                problems.Add(
                    {file},
                    fmt::format(
                        "there is no table {}. Name the file after a record in src/master/, such as CardMaster.txt",
                        table));
        }
    }
    return tables;
}

} // namespace

std::optional<PublishedRevision> Pack(const Order& order, Problems& problems)
{
    Sources sources{.HasMedia = order.HasMedia};
    for (const std::filesystem::path& root : order.Roots)
        sources.AddRoot(root, problems);

    // The tables are only checked if every row could be read. Otherwise, all rows that refer to an unreadable row would
    // be reported too.
    const SourceTables tables = ReadTables(sources, problems);
    if (problems.Messages().empty()) {
        TableChecks(tables, sources, problems).Run();
        for (const std::filesystem::path& checks : sources.ServerChecks)
            CheckServerFiles(checks, tables, sources, problems);
    }
    const Bundles bundles(sources, problems);
    if (!problems.Messages().empty())
        return std::nullopt;

    RevisionWriter writer(order.Resources);
    for (const auto& [path, file] : sources.Files)
        writer.Put(path, StampOf(file), [&] { return ReadFile(file).value(); });
    for (const auto& [name, files] : sources.Tables)
        writer.Put(MasterLoader::PathOf(name), tables.at(name).Write());
    bundles.WriteTo(writer);
    return writer.Publish();
}

} // namespace Packer
