#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "core/Files.h"
#include "master/MasterLoader.h"
#include "master/MasterTable.h"
#include "shared/resources/PublishedRevision.h"

// A folder of resources for the server of one test. It starts as a copy of what the build has packed, or empty. The
// test can publish more revisions in it.
class TestResources {
public:
    using PublishedRevision = Orvel::AssetManagement::PublishedRevision;

    enum class Start { AsPacked, Empty };

    explicit TestResources(Start start = Start::AsPacked);

    const std::filesystem::path& Folder() const { return _folder.Path(); }
    PublishedRevision Current() const;

    // Publishes a revision in which these files are added or changed. A file is removed if its content is nullopt.
    PublishedRevision Publish(const std::map<std::string, std::optional<Bytes>>& changes) const;

    template <class Row> PublishedRevision PublishTable(const std::vector<Row>& rows) const
    {
        std::vector<const void*> untyped;
        for (const Row& row : rows)
            untyped.push_back(&row);
        const auto& table = Row::UntypedTable();
        return Publish({{Orvel::AssetManagement::MasterLoader::PathOf(table.Name()), table.Write(untyped)}});
    }

private:
    TemporaryFolder _folder;
};
