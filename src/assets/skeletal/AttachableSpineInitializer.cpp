#include "assets/skeletal/AttachableSpineInitializer.h"

#include "assets/skeletal/AtlasMerge.h"
#include "core/Log.h"
#include "core/Places.h"
#include "engine/graphics/Pack.h"
#include "engine/graphics/Texture.h"
#include "engine/graphics/UploadAhead.h"
#include "engine/graphics/files/Png.h"
#include "engine/skeleton/Skeleton.h"

namespace Orvel::Spine {
namespace {

// Puts the attachments of a part, such as hair, into the figure's skin. Each one replaces the figure's attachment of
// the same name. Attachments are not matched by their slots, because each part has its own numbering of slots.
void AttachPartsToSlot(Skin& customSkin, const Skin& partSkin)
{
    for (const Skin::Entry& part : partSkin.entries) {
        const auto replaced = std::ranges::find(customSkin.entries, part.name,
                                                [](const Skin::Entry& entry) { return entry.attachment->name; });
        if (replaced == customSkin.entries.end())
            LOG_WARNING("The figure has no attachment named {} that this part could replace", part.name);
        else
            replaced->attachment = part.attachment;
    }
}

} // namespace

Task<std::shared_ptr<Skeleton>> AttachableSpineInitializer::InitializeWithPartsAsync(std::string spineName,
                                                                                     std::string defaultSkinName,
                                                                                     Names motionListFileNames,
                                                                                     Names partsNames)
{
    co_await LoadBaseModelAsync(spineName);
    co_await LoadPartsDataAsync(partsNames);
    const Atlas atlas = CreateMixAtlasAsset();
    const auto data = _baseModelData->CreateDataAsset(atlas, _scale);
    co_await LoadAnimationsFromFileNameAsync(data, motionListFileNames);

    const auto skeleton = std::make_shared<Skeleton>(data);
    skeleton->SetSkin(CreateCustomSkin(*data->SkinNamed(defaultSkinName), atlas));
    co_await UploadAheadAsync(atlas.page->texture);
    co_await ShowAsync(data, spineName);
    co_return skeleton;
}

void AttachableSpineInitializer::DebugWriteSprite(Texture& texture)
{
    WritePng(Places::Data() / "test.png", texture.ReadPixels());
}

Task<> AttachableSpineInitializer::LoadPartsDataAsync(Names partsNames)
{
    for (const std::string& name : partsNames) {
        const auto part = std::make_shared<SpineModelData>();
        co_await part->InitializeAsync(_assetLoader, name);
        _partsDataList.push_back(part);
    }
}

Atlas AttachableSpineInitializer::CreateMixAtlasAsset() const
{
    std::vector textures{_baseModelData->Texture};
    std::vector atlases{_baseModelData->CreateAtlasAsset()};
    for (const auto& part : _partsDataList) {
        textures.push_back(part->Texture);
        atlases.push_back(part->CreateAtlasAsset());
    }
    const auto [texture, places] = Pack(textures);
    const AtlasPage page{atlases.front().page->fileName, texture->Width(), texture->Height(), texture};
    return MergeAtlases(atlases, places, std::make_shared<AtlasPage>(page));
}

std::shared_ptr<Skin> AttachableSpineInitializer::CreateCustomSkin(const Skin& defaultSkin, const Atlas& atlas) const
{
    auto customSkin = std::make_shared<Skin>(Skin{"CustomSkin", defaultSkin.entries});
    for (const auto& part : _partsDataList) {
        const auto partData = part->CreateDataAsset(atlas, _scale);
        for (const auto& skin : partData->skins)
            AttachPartsToSlot(*customSkin, *skin);
    }
    return customSkin;
}

} // namespace Orvel::Spine
