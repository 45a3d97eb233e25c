#pragma once

#include "shared/resources/RevisionWriter.h"
#include "tools/pack/Sources.h"

namespace Packer {

// The asset bundles of a revision. Each bundle is a folder of assets. Its "dependencies.txt" has the names of the
// bundles that it needs.
class Bundles {
public:
    Bundles(const Sources& sources, Problems& problems);

    // Writes one archive for each bundle, and the list of all bundles.
    void WriteTo(Orvel::AssetManagement::RevisionWriter& writer) const;

private:
    void CheckNames(Problems& problems) const;

    const Sources& _sources;
    Orvel::AssetManagement::AssetBundleList _list;
};

} // namespace Packer
