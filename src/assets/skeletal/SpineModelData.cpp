#include "assets/skeletal/SpineModelData.h"

#include "engine/skeleton/SkeletonJson.h"
#include "engine/tasks/Combinators.h"

namespace Orvel::Spine {
namespace {

constexpr const char* RawJsonFileExt = ".json";
constexpr const char* JsonFileExt = ".skel.bytes";
constexpr const char* AtlasFileExt = ".atlas";

std::vector<std::shared_ptr<SpineModelData>>& KeptModels()
{
    static auto* cache = new std::vector<std::shared_ptr<SpineModelData>>;
    return *cache;
}

} // namespace

Task<std::string> LoadRequiredTextAsync(std::shared_ptr<IAssetLoader> loader, std::string path)
{
    std::optional<std::string> text = co_await loader->LoadAsync<std::string>(path);
    if (!text)
        throw std::runtime_error("The figure's file is missing: " + path);
    co_return *text;
}

Task<> SpineModelData::InitializeAsync(std::shared_ptr<IAssetLoader> loader, std::string name)
{
    KeptModels().push_back(shared_from_this());
    co_await WhenAll(LoadSkeletonAsync(loader, name), LoadAtlasAndTextureAsync(loader, name));
}

std::shared_ptr<SkeletonData> SpineModelData::CreateDataAsset(const Atlas& atlas, float scale) const
{
    return std::make_shared<SkeletonData>(ReadSkeleton(_jsonText, atlas, scale));
}

void SpineModelData::InsertToJsonTextAsset(std::string_view text)
{
    _jsonText.insert(_jsonText.find('{') + 1, text);
}

void SpineModelData::ClearCache()
{
    KeptModels().clear();
}

Task<> SpineModelData::LoadSkeletonAsync(std::shared_ptr<IAssetLoader> loader, std::string name)
{
    _jsonText = (co_await loader->LoadAsync<std::string>(name + RawJsonFileExt)).value_or("");
    if (_jsonText.empty())
        _jsonText = co_await LoadRequiredTextAsync(loader, name + JsonFileExt);
}

Task<> SpineModelData::LoadAtlasAndTextureAsync(std::shared_ptr<IAssetLoader> loader, std::string name)
{
    AtlasTextAsset = co_await LoadRequiredTextAsync(loader, name + AtlasFileExt);
    const std::string pageFile = Atlas::Parse(AtlasTextAsset).page->fileName;
    Texture = co_await loader->LoadAsync<Engine::Texture>(pageFile);
    if (!Texture)
        throw std::runtime_error("The figure's picture is missing: " + pageFile);
}

} // namespace Orvel::Spine
