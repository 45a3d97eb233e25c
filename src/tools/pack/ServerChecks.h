#pragma once

#include "tools/pack/SourceTable.h"
#include "tools/pack/Sources.h"

namespace Packer {

// Looks for what the server's own files name and neither the tables nor the downloads have, by the lines of a
// checks.txt beside them, which content/server/README.md describes.
void CheckServerFiles(const std::filesystem::path& checks, const SourceTables& tables, const Sources& sources,
                      Problems& problems);

} // namespace Packer
