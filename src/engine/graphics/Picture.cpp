#include "engine/graphics/Picture.h"

#include "engine/graphics/LentPictures.h"
#include "engine/graphics/Texture.h"
#include "engine/graphics/files/PackagedPicture.h"

#include <map>
#include <stdexcept>
#include <string>

namespace Engine {
namespace {

std::map<std::string, std::shared_ptr<Picture>, std::less<>> packaged;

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
    if (auto lent = LentPictures::Find(name))
        return lent;
    std::shared_ptr<Picture> picture = ReadPackagedPicture(name);
    if (picture)
        packaged.emplace(name, picture);
    return picture;
}

void Picture::UnloadUnused()
{
    std::erase_if(packaged, [](const auto& entry) { return entry.second.use_count() == 1; });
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
