#include "shared/resources/PublishedRevision.h"

#include "core/Files.h"
#include "core/Installation.h"
#include "core/Serializer.h"
#include "core/Strings.h"
#include "master/MasterLoader.h"
#include "shared/Config.h"

namespace Orvel::AssetManagement {

std::filesystem::path PublishedRevision::TestFolder()
{
    return BuildFolder() / "resources";
}

std::filesystem::path PublishedRevision::PlayFolder()
{
    return BuildFolder() / "resources-play";
}

std::optional<PublishedRevision> PublishedRevision::Current(const std::filesystem::path& resources)
{
    const std::optional<std::string> text = ReadTextFile(resources / "current", IfMissing::Silent);
    if (!text)
        return std::nullopt;
    const std::vector<std::string> words = Split(Trim(*text), ' ');
    const int revision = ParseInt(words.front()).value_or(0);
    if (words.size() != 2 || revision <= 0 || !IsSafePath(words.back()))
        throw std::runtime_error(
            fmt::format("{}/current does not contain the number of a revision", resources.string()));
    return PublishedRevision{resources, static_cast<std::uint32_t>(revision), words.back()};
}

void PublishedRevision::MakeCurrent() const
{
    WriteTextFile(Resources / "current", fmt::format("{} {}\n", Revision, Hash));
}

std::optional<Bytes> PublishedRevision::Read(std::string_view path) const
{
    const std::optional<std::filesystem::path> file = SafePath(Folder(), ToEncryptedPath(path));
    const std::optional<Bytes> bytes = file ? ReadFile(*file, IfMissing::Silent) : std::nullopt;
    return bytes && !IsPlainPath(path) ? Config::Instance().AssetCipher().Decrypt(*bytes) : bytes;
}

ResourceList PublishedRevision::ReadList() const
{
    const std::optional<Bytes> list = Read(ResourceListFileName);
    if (!list)
        throw std::runtime_error(fmt::format("The resource list of {} is missing", Folder().string()));
    return Deserialize<ResourceList>(*list);
}

void PublishedRevision::UseTables() const
{
    MasterLoader::SetSource([revision = *this](const std::string& path) { return revision.Read(path); });
    MasterLoader::ClearCacheAll();
}

} // namespace Orvel::AssetManagement
