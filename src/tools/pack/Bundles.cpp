#include "tools/pack/Bundles.h"

#include "core/ArchiveFile.h"
#include "core/Files.h"
#include "core/Hash.h"
#include "core/Serializer.h"
#include "tools/pack/Statement.h"

namespace Packer {
namespace {

using namespace Orvel::AssetManagement;

constexpr std::string_view DependenciesFile = "dependencies.txt";

std::string_view TypeOf(const std::filesystem::path& file)
{
    const std::string ending = file.extension();
    if (ending == ".png" || ending == ".jpg")
        return "texture";
    if (ending == ".xml")
        return "layout";
    return ending == ".txt" || ending == ".json" || ending == ".atlas" ? "text" : "bytes";
}

} // namespace

Bundles::Bundles(const Sources& sources, Problems& problems) : _sources(sources)
{
    for (const auto& [bundle, files] : sources.Bundles) {
        AssetBundleData& data = _list[bundle];
        for (const auto& [name, file] : files) {
            if (name != DependenciesFile) {
                data.Assets.push_back(name);
                continue;
            }
            for (const Statement& words : ReadStatements(file, problems)) {
                for (const Word& word : words) {
                    // If the songs and pictures have not been rendered, their bundles do not exist yet. So an unknown
                    // bundle is not reported then.
                    if (sources.Bundles.contains(word.Text))
                        data.Dependencies.push_back(word.Text);
                    else if (sources.HasMedia)
                        problems.Add(word.Where, fmt::format("there is no bundle {}", word.Text));
                }
            }
        }
    }
    CheckNames(problems);
}

// Reports assets that the client could never load. When the game asks for a name, the client takes the first asset in
// the list whose name, without its extension, ends with that name. So if "afterglow.png" comes before "glow.png" and
// the game asks for "glow", it gets "afterglow.png".
void Bundles::CheckNames(Problems& problems) const
{
    std::unordered_map<std::string, const std::string*> firstWithEnding;
    for (const auto& [bundle, data] : _list) {
        for (const std::string& asset : data.Assets) {
            const std::string stem = asset.substr(0, asset.rfind('.'));
            if (const auto longer = firstWithEnding.find(stem); longer != firstWithEnding.end())
                problems.Add({_sources.Bundles.at(bundle).at(asset)},
                             fmt::format("the game cannot load this file, because it finds {1} first when it looks for "
                                         "{0}. Rename one of them",
                                         stem, *longer->second));
            for (std::size_t start = 1; start < stem.size(); ++start)
                firstWithEnding.emplace(stem.substr(start), &asset);
        }
    }
}

void Bundles::WriteTo(RevisionWriter& writer) const
{
    for (const auto& [bundle, data] : _list) {
        const Sources::Named& files = _sources.Bundles.at(bundle);
        std::string stamps;
        for (const std::string& asset : data.Assets)
            stamps += StampOf(files.at(asset)) + "\n";

        writer.Put(AssetBundleDownloadPath(bundle), ToHex(Sha256(AsBytes(stamps))), [&] {
            ArchiveFile archive;
            for (const std::string& asset : data.Assets)
                archive.Add(std::string(AssetBundleRoot) + asset, TypeOf(asset), ReadFile(files.at(asset)).value());
            return archive.Write();
        });
    }
    writer.Put(AssetBundleDownloadPath(AssetBundleListFileName), Serialize(_list));
}

} // namespace Packer
