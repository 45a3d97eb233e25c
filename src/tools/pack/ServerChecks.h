#pragma once

#include "tools/pack/SourceTable.h"
#include "tools/pack/Sources.h"

namespace Packer {

// Reports table rows and downloads that the server's own files name, but that do not exist. `checks` is the checks.txt
// beside these files. content/server/README.md describes its lines.
void CheckServerFiles(const std::filesystem::path& checks, const SourceTables& tables, const Sources& sources,
                      Problems& problems);

} // namespace Packer
