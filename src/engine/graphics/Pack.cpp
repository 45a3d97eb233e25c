#include "engine/graphics/Pack.h"

#include "engine/graphics/Texture.h"

#include <algorithm>
#include <cmath>
#include <numeric>
#include <optional>
#include <stdexcept>

namespace Engine {
namespace {

constexpr float ShrinkStep = 0.9f;

std::vector<Vector2> ScaledSizes(std::span<const std::shared_ptr<Texture>> textures, float scale)
{
    std::vector<Vector2> sizes;
    for (const std::shared_ptr<Texture>& texture : textures) {
        const Vector2 size = texture ? Max(texture->Size() * scale, {1, 1}) : Vector2{};
        sizes.push_back({std::floor(size.x), std::floor(size.y)});
    }
    return sizes;
}

} // namespace

std::optional<std::vector<Box>> Shelve(std::span<const Vector2> sizes, float side)
{
    std::vector<Box> places;
    for (const Vector2 size : sizes)
        places.push_back(Box::FromSize({}, size));
    std::vector<std::size_t> order(places.size());
    std::iota(order.begin(), order.end(), 0);
    std::ranges::sort(order, {}, [&](std::size_t index) { return std::pair(-places[index].height, index); });

    Box shelf;
    for (const std::size_t index : order) {
        Box& place = places[index];
        if (shelf.width + place.width > side)
            shelf = {0, shelf.Top(), 0, 0};
        place = place.Moved({shelf.Right(), shelf.Bottom()});
        shelf = shelf.Including(place);
        if (shelf.Right() > side || shelf.Top() > side)
            return std::nullopt;
    }
    return places;
}

PackedTextures Pack(std::span<const std::shared_ptr<Texture>> textures, int longestSide)
{
    if (longestSide < 1 || std::ssize(textures) > std::int64_t(longestSide) * longestSide)
        throw std::invalid_argument("There are more textures than pixels to put them on");

    std::optional<std::vector<Box>> places;
    for (float scale = 1; !places; scale *= ShrinkStep)
        places = Shelve(ScaledSizes(textures, scale), float(longestSide));

    Box whole = Box::Unit();
    for (const Box& place : *places)
        whole = whole.Including(place);

    Bitmap sheet(int(whole.width), int(whole.height));
    for (std::size_t index = 0; index < textures.size(); ++index) {
        Box& place = (*places)[index];
        if (textures[index]) {
            Bitmap pixels = textures[index]->ReadPixels();
            if (place.Size() != textures[index]->Size())
                pixels = pixels.Resized(int(place.width), int(place.height));
            sheet.Paste(pixels, int(place.Left()), int(whole.Top() - place.Top()));
        }
        place = Box::FromSize(place.Min() / whole.Size(), place.Size() / whole.Size());
    }
    return {std::make_shared<Texture>(std::move(sheet)), std::move(*places)};
}

} // namespace Engine
