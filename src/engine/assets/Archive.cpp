#include "engine/assets/Archive.h"

#include "core/Files.h"
#include "engine/graphics/Picture.h"
#include "engine/graphics/PictureSheet.h"
#include "engine/graphics/RegisteredPictures.h"
#include "engine/graphics/UploadAhead.h"
#include "engine/layout/Planner.h"
#include "engine/tasks/Combinators.h"
#include "engine/tasks/Workers.h"

#include <set>

namespace Engine {

namespace {

// The plan of a layout together with its pictures, which stay loaded as long as the layout's template exists.
struct PlanWithPictures {
    NodePlan plan;
    std::vector<Asset> pictures;
};

std::shared_ptr<Archive> Open(Bytes bytes)
{
    std::optional<ArchiveFile> file = ArchiveFile::Open(std::move(bytes));
    return file ? std::make_shared<Archive>(std::move(*file)) : nullptr;
}

void CollectSettingValues(const NodePlan& plan, std::set<std::string>& values)
{
    for (const PlannedAttribute& setting : plan.settings)
        values.insert(setting.value);
    for (const NodePlan& child : plan.children)
        CollectSettingValues(child, values);
}

} // namespace

Task<std::shared_ptr<Archive>> Archive::OpenAsync(Bytes bytes)
{
    return OnWorker([bytes = std::move(bytes)] mutable { return Open(std::move(bytes)); });
}

Task<std::shared_ptr<Archive>> Archive::OpenFileAsync(std::filesystem::path file)
{
    return OnWorker([file = std::move(file)] { return Open(ReadFile(file).value_or(Bytes())); });
}

bool Archive::Has(std::string_view fullName, AssetKind kind) const
{
    const std::string type = _file.TypeOf(fullName);
    switch (kind) {
    case AssetKind::Texture:
    case AssetKind::Picture:
        return type == "texture";
    case AssetKind::Text:
    case AssetKind::Bytes:
        return type == "text" || type == "bytes";
    case AssetKind::Template:
        return type == "layout";
    }
    return false;
}

Task<Asset> Archive::LoadAsync(std::string fullName, AssetKind kind, PictureSearch pictures)
{
    if (!Has(fullName, kind))
        return DoneTask(Asset());
    if (kind == AssetKind::Template)
        return LoadTemplateAsync(std::move(fullName), std::move(pictures));
    if (kind == AssetKind::Picture && !SheetFolderOf(fullName).empty())
        return LoadFromSheetAsync(std::move(fullName));
    return kind == AssetKind::Texture || kind == AssetKind::Picture ? LoadPictureAsync(std::move(fullName), kind)
                                                                    : DecodeAsync(fullName, kind);
}

Task<Asset> Archive::LoadPictureAsync(std::string fullName, AssetKind kind)
{
    const Asset asset = co_await DecodeAsync(fullName, kind);
    if (const auto* picture = std::get_if<std::shared_ptr<Picture>>(&asset))
        co_await UploadAheadAsync((*picture)->GetTexture());
    else if (const auto* texture = std::get_if<std::shared_ptr<Texture>>(&asset))
        co_await UploadAheadAsync(*texture);
    co_return asset;
}

Task<Asset> Archive::DecodeAsync(std::string_view fullName, AssetKind kind)
{
    return OnWorker([self = shared_from_this(), entry = *_file.Find(fullName), kind] {
        return DecodeAsset(Bytes(entry.begin(), entry.end()), kind);
    });
}

Task<Asset> Archive::LoadFromSheetAsync(std::string fullName)
{
    const std::string folder(SheetFolderOf(fullName));
    if (!_sheetsByFolder.contains(folder))
        _sheetsByFolder.emplace(folder, LoadSheetAsync(folder));
    const Sheet sheet = co_await _sheetsByFolder.at(folder);
    const std::shared_ptr<Picture> picture = sheet.at(fullName);
    co_return picture ? Asset(picture) : Asset();
}

Task<Archive::Sheet> Archive::LoadSheetAsync(std::string folder)
{
    std::vector<std::string> names = _file.Names();
    std::erase_if(names,
                  [&](const auto& name) { return SheetFolderOf(name) != folder || !Has(name, AssetKind::Picture); });
    std::vector<Task<Asset>> loads;
    for (const std::string& name : names)
        loads.push_back(DecodeAsync(name, AssetKind::Picture));

    std::vector<std::shared_ptr<Picture>> pictures;
    for (const Asset& asset : co_await WhenAll(std::move(loads)))
        pictures.push_back(IsMissing(asset) ? nullptr : std::get<std::shared_ptr<Picture>>(asset));
    pictures = PutOnOneSheet(pictures, folder);
    co_await UploadAheadAsync(pictures);

    Sheet sheet;
    for (std::size_t index = 0; index < names.size(); ++index)
        sheet.emplace(names[index], pictures[index]);
    co_return sheet;
}

Task<Asset> Archive::LoadTemplateAsync(std::string fullName, PictureSearch pictures)
{
    const auto layout = std::make_shared<PlanWithPictures>();
    layout->plan = Planner::Plan(XmlElement::Parse(AsText(*_file.Find(fullName)), fullName));

    std::set<std::string> values;
    CollectSettingValues(layout->plan, values);
    pictures.Others.insert(pictures.Others.begin(), shared_from_this());
    std::vector<std::string> names;
    std::vector<Task<Asset>> loads;
    for (const std::string& value : values) {
        const std::string entry = pictures.Root + value;
        const auto holdsIt = [&](const auto& archive) { return archive && archive->Has(entry, AssetKind::Picture); };
        if (const auto holder = std::ranges::find_if(pictures.Others, holdsIt); holder != pictures.Others.end()) {
            names.push_back(value);
            loads.push_back((*holder)->LoadAsync(entry, AssetKind::Picture));
        }
    }

    layout->pictures = co_await WhenAll(std::move(loads));
    for (std::size_t index = 0; index < names.size(); ++index) {
        if (const auto* picture = std::get_if<std::shared_ptr<Picture>>(&layout->pictures[index]))
            RegisteredPictures::Add(names[index], *picture);
    }
    co_return Template<>(std::shared_ptr<const NodePlan>(layout, &layout->plan));
}

} // namespace Engine
