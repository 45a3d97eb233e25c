#include "shared/objects/Card.h"

#include "assets/bundles/AssetBundleAssetLoader.h"
#include "assets/caches/TextureCache.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/Picture.h"
#include "master/cards/CardMaster.h"

namespace Shared::Objects {

TextureTask Card::LoadCardImageAsync() const
{
    return TextureCache::Instance().GetOrLoadAsync(GetCardImagePath());
}

TextureTask Card::LoadIconImageAsync(CardIconTextureSize size) const
{
    return TextureCache::Instance().GetOrLoadAsync(GetIconImagePath(size));
}

TextureTask Card::LoadTransparentImageAsync() const
{
    const auto loader = AssetBundleAssetLoader::Instance();
    if (!loader)
        throw std::logic_error("The figure of a card was requested before the game has started up");
    return loader->LoadAsync<Texture>(GetTransparentImagePath());
}

TextureTask Card::LoadSDImageAsync(SDPose pose, bool isDj) const
{
    return LoadSDImageAsync(pose, Master()->GetClothCardId(false), isDj);
}

TextureTask Card::LoadSDImageAsync(SDPose pose, int clothId, bool isDj)
{
    return TextureCache::Instance().GetOrLoadAsync(GetSDImagePath(pose, clothId, isDj));
}

Task<std::vector<std::shared_ptr<Picture>>> Card::LoadSDSpriteAllAsync(int clothId, bool isDj)
{
    std::vector<TextureTask> loads;
    for (const SDPose pose : {SDPose::Normal, SDPose::Good, SDPose::Bad})
        loads.push_back(LoadSDImageAsync(pose, clothId, isDj));

    std::vector<std::shared_ptr<Picture>> poses;
    for (const std::shared_ptr<Texture>& texture : co_await WhenAll(std::move(loads)))
        poses.push_back(Picture::From(texture, {.pivot = {0.5f, 0}}));
    co_return poses;
}

void Card::AdjustCardIllustFullScreenPosition(Rect& rect) const
{
    AdjustCardIllustFullScreenPosition(rect, rect.SizeDelta());
}

void Card::AdjustCardIllustFullScreenPosition(Rect& rect, Vector2 overrideSizeDelta) const
{
    const float distance = GetCardIllustFocusDistance(IllustFocusType::HeadY) * (rect.Height() * 0.5f);
    // The illustration only moves as far as it extends beyond the screen. Otherwise, there would be a gap at the edge.
    const float shift = std::min(std::abs(distance), overrideSizeDelta.y * 0.5f);
    rect.SetY(distance < 0 ? shift : -shift);
}

} // namespace Shared::Objects
