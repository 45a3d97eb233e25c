#include "assets/skeletal/SpineInitializer.h"

#include "core/JsonValue.h"
#include "core/Log.h"
#include "core/Strings.h"
#include "engine/graphics/Material.h"
#include "engine/graphics/UploadAhead.h"
#include "engine/skeleton/SkeletonGraphic.h"
#include "engine/skeleton/SkeletonJson.h"

namespace Orvel::Spine {
namespace {

constexpr const char* CommonEventFileName = "spineEvent.json";
constexpr const char* AnimationFileExt = ".motion.txt";
constexpr const char* AnimationListFileExt = ".motions.txt";

std::map<std::string, std::shared_ptr<const SkeletonMotion>> animationCache;

// A motion file holds one member of a JSON object, without the object's braces: "wave": {…}
std::shared_ptr<const SkeletonMotion> ReadMotionFile(const std::string& name, const std::string& text,
                                                     const SkeletonData& data)
{
    try {
        const JsonValue object = JsonValue::Parse("{" + text + "}");
        const JsonValue* body = object.Find(name);
        if (!body)
            throw std::runtime_error("its file does not contain an animation with this name");
        return ReadSkeletonMotion(name, *body, data);
    } catch (const std::exception& error) {
        throw std::runtime_error(fmt::format("Error reading animation: {} ({})", name, error.what()));
    }
}

// All figures share one material, so that those with the same texture can be drawn together.
const std::shared_ptr<Material>& FigureMaterial()
{
    static const auto material = std::make_shared<Material>("Spine/Skeleton");
    return material;
}

} // namespace

SpineInitializer::SpineInitializer(std::shared_ptr<IAssetLoader> loader, Ref<SkeletonGraphic> graphic,
                                   std::string defaultSkinName, float scale)
    : _assetLoader(std::move(loader)), _scale(scale), _graphic(graphic), _initialSkinName(std::move(defaultSkinName))
{
}

Task<> SpineInitializer::InitializeAsync(std::string spineName, Names motionListFileNames)
{
    co_await LoadBaseModelAsync(spineName);
    const auto data = _baseModelData->CreateDataAsset(_baseModelData->CreateAtlasAsset(), _scale);
    co_await LoadAnimationsFromFileNameAsync(data, motionListFileNames);
    co_await UploadAheadAsync(_baseModelData->Texture);
    co_await ShowAsync(data, spineName);
}

Task<> SpineInitializer::LoadCommonEventAsync()
{
    const std::string events = (co_await _assetLoader->LoadAsync<std::string>(CommonEventFileName)).value_or("");
    if (!events.empty())
        _baseModelData->InsertToJsonTextAsset("\"events\":" + events + ",");
}

Task<> SpineInitializer::LoadAnimationsFromFileNameAsync(std::shared_ptr<SkeletonData> data, Names motionListFileNames)
{
    Names names;
    for (const std::string& list : motionListFileNames) {
        const Names listed = Split(co_await LoadRequiredTextAsync(_assetLoader, list + AnimationListFileExt), ',');
        names.insert(names.end(), listed.begin(), listed.end());
    }
    if (!names.empty())
        co_await LoadAnimationsFromAnimationNameAsync(data, names);
}

Task<> SpineInitializer::LoadAnimationsFromAnimationNameAsync(std::shared_ptr<SkeletonData> data, Names animationNames)
{
    if (!data) {
        LOG_ERROR("Load animations failed: null SkeletonData");
        co_return;
    }
    for (const std::string& name : animationNames) {
        if (!animationCache.contains(name)) {
            const std::string text =
                co_await LoadRequiredTextAsync(_assetLoader, "Animations/" + name + AnimationFileExt);
            animationCache.try_emplace(name, ReadMotionFile(name, text, *data));
        }
        data->motions.push_back(animationCache.at(name));
    }
}

void SpineInitializer::ClearAnimationCache()
{
    animationCache.clear();
}

Task<> SpineInitializer::ShowAsync(std::shared_ptr<SkeletonData> data, std::string spineName)
{
    if (!_graphic)
        co_await CancelHere();
    try {
        _graphic->SetMaterial(FigureMaterial());
        _graphic->Initialize(data, _initialSkinName);
    } catch (const std::exception&) {
        LOG_ERROR("Spineの生成に失敗 {}", spineName);
        throw;
    }
}

} // namespace Orvel::Spine
