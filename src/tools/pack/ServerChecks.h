#pragma once

#include "tools/pack/SourceTable.h"

namespace Packer {

// Looks for what the server's own files name and the tables do not have, by the lines of a checks.txt beside them,
// which content/server/README.md describes.
void CheckServerFiles(const std::filesystem::path& checks, const SourceTables& tables, Problems& problems);

} // namespace Packer
