#include "engine/assets/Asset.h"

#include "engine/graphics/Picture.h"
#include "engine/graphics/TextureDecoder.h"

namespace Engine {

namespace {

constexpr std::string_view ByteOrderMark = "\xEF\xBB\xBF";

template <class T> Asset UnlessNull(std::shared_ptr<T> object)
{
    return object ? Asset(std::move(object)) : Asset();
}

} // namespace

bool IsOfKind(const Asset& asset, AssetKind kind)
{
    switch (kind) {
    case AssetKind::Texture:
        return std::holds_alternative<std::shared_ptr<Texture>>(asset);
    case AssetKind::Picture:
        return std::holds_alternative<std::shared_ptr<Picture>>(asset);
    case AssetKind::Text:
        return std::holds_alternative<std::string>(asset);
    case AssetKind::Bytes:
        return std::holds_alternative<Bytes>(asset);
    case AssetKind::Template:
        return std::holds_alternative<Template<>>(asset);
    }
    return false;
}

Asset DecodeAsset(Bytes content, AssetKind kind)
{
    switch (kind) {
    case AssetKind::Texture:
        return UnlessNull(DecodeTexture(content));
    case AssetKind::Picture:
        return UnlessNull(Picture::From(DecodeTexture(content)));
    case AssetKind::Text: {
        const std::string_view text = AsText(content);
        return std::string(text.substr(text.starts_with(ByteOrderMark) ? ByteOrderMark.size() : 0));
    }
    case AssetKind::Bytes:
        return content;
    case AssetKind::Template:
        break;
    }
    return {};
}

} // namespace Engine
