#pragma once

#include "shared/resources/RevisionWriter.h"
#include "tools/pack/Sources.h"

namespace Packer {

// The asset bundles of a revision. Each is a folder of assets; its "dependencies.txt" names the bundles that it needs.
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
