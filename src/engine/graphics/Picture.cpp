#include "engine/graphics/Picture.h"

#include "core/Files.h"
#include "core/Places.h"
#include "engine/graphics/PictureSheet.h"
#include "engine/graphics/RegisteredPictures.h"
#include "engine/graphics/Texture.h"
#include "engine/graphics/UploadAhead.h"
#include "engine/graphics/files/PackagedPicture.h"
#include "engine/graphics/gl/GraphicsDevice.h"

#include <map>
#include <set>
#include <stdexcept>
#include <string>

namespace Engine {
namespace {

std::map<std::string, std::shared_ptr<Picture>, std::less<>> packaged;

// Decodes and uploads a large picture in the background. There is time for this, because most pictures are drawn only
// some frames after they were loaded.
Task<> UseTimeUntilDrawnAsync(std::shared_ptr<Texture> texture)
{
    if (!GraphicsDevice::IsStarted() || texture->Width() * texture->Height() <= MostPixelsDecodedInAFrame)
        co_return;
    co_await UploadAheadAsync(texture);
    // UploadAheadAsync() leaves the pixels in memory until the picture is drawn. Upload() frees them now, because the
    // picture may never be drawn.
    texture->Upload();
}

void ReadPackagedSheet(std::string_view folder)
{
    const auto directory = SafePath(Places::Packaged() / "pictures", folder.substr(0, folder.size() - 1));
    if (!directory || !is_directory(*directory))
        return;
    std::set<std::string> names;
    for (const auto& entry : std::filesystem::directory_iterator(*directory)) {
        if (entry.path().extension() == ".png")
            names.insert(std::string(folder) + entry.path().stem().string());
    }
    std::vector<std::shared_ptr<Picture>> pictures;
    for (const std::string& name : names)
        pictures.push_back(ReadPackagedPicture(name));
    auto name = names.begin();
    for (std::shared_ptr<Picture>& part : PutOnOneSheet(pictures, folder))
        packaged.emplace(*name++, std::move(part));
}

} // namespace

Picture::Picture(std::shared_ptr<Texture> texture, PictureOptions options)
    : _texture(std::move(texture)), _border(options.border), _pivot(options.pivot), _density(options.density)
{
    if (!_texture)
        throw std::invalid_argument("A picture needs a texture");
    _region = options.region.value_or(Box::FromSize({}, _texture->Size()));
}

std::shared_ptr<Picture> Picture::From(std::shared_ptr<Texture> texture, PictureOptions options)
{
    return texture ? std::make_shared<Picture>(std::move(texture), options) : nullptr;
}

std::shared_ptr<Picture> Picture::Load(std::string_view name)
{
    if (const auto known = packaged.find(name); known != packaged.end())
        return known->second;
    if (auto registered = RegisteredPictures::Find(name))
        return registered;
    std::shared_ptr<Picture> picture = ReadPackagedPicture(name);
    if (!picture)
        return nullptr;
    if (const std::string_view sheet = SheetFolderOf(name); !sheet.empty())
        ReadPackagedSheet(sheet);
    picture = packaged.emplace(name, picture).first->second;
    UseTimeUntilDrawnAsync(picture->GetTexture()).Forget();
    return picture;
}

void Picture::UnloadUnused()
{
    // Frees the pictures of a sheet together or not at all. If only some were freed and one of them was loaded again,
    // it would get another texture and could not be drawn together with the rest.
    std::set<std::string, std::less<>> sheetsInUse;
    for (const auto& [name, picture] : packaged) {
        if (picture.use_count() > 1)
            sheetsInUse.emplace(SheetFolderOf(name));
    }
    std::erase_if(packaged, [&](const auto& entry) {
        const std::string_view sheet = SheetFolderOf(entry.first);
        return sheet.empty() ? entry.second.use_count() == 1 : !sheetsInUse.contains(sheet);
    });
}

Box Picture::Uv() const
{
    return Box::FromSize(_region.Min() / _texture->Size(), _region.Size() / _texture->Size());
}

Box Picture::InnerUv() const
{
    const Box inner = _region.Inset(_border);
    return Box::FromSize(inner.Min() / _texture->Size(), inner.Size() / _texture->Size());
}

void ParseSetting(std::string_view text, std::shared_ptr<Picture>& picture)
{
    picture = text.empty() ? nullptr : Picture::Load(text);
}

void ParseSetting(std::string_view text, std::shared_ptr<Texture>& texture)
{
    std::shared_ptr<Picture> picture;
    ParseSetting(text, picture);
    texture = picture ? picture->GetTexture() : nullptr;
}

} // namespace Engine
