#pragma once

#include "tools/pack/SourceTable.h"
#include "tools/pack/Sources.h"

namespace Packer {

// Reports references in the server's own files to table rows or downloads that do not exist. `checks` is the checks.txt
// in the folder of these files. content/server/README.md describes its lines.
void CheckServerFiles(const std::filesystem::path& checks, const SourceTables& tables, const Sources& sources,
                      Problems& problems);

} // namespace Packer
