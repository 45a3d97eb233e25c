#include "assets/skeletal/AtlasMerge.h"

#include "core/Numbers.h"

namespace Orvel::Spine {
namespace {

Vector2 SizeOf(const AtlasPage& page)
{
    return {static_cast<float>(page.width), static_cast<float>(page.height)};
}

// Rounds down, with a small tolerance: because of rounding errors, a whole number of pixels may arrive slightly too
// small.
int WholePixels(float pixels)
{
    return Truncate(pixels + 0.01f);
}

AtlasRegion Shifted(AtlasRegion region, Box place, std::shared_ptr<AtlasPage> packedPage)
{
    const Vector2 topLeft = Vector2{place.x, 1 - place.Top()} * SizeOf(*packedPage);
    const Vector2 scale = place.Size() * SizeOf(*packedPage) / SizeOf(*region.page);
    region.x = WholePixels(topLeft.x + scale.x * static_cast<float>(region.x));
    region.y = WholePixels(topLeft.y + scale.y * static_cast<float>(region.y));
    region.width = WholePixels(scale[region.isTurned ? 1 : 0] * static_cast<float>(region.width));
    region.height = WholePixels(scale[region.isTurned ? 0 : 1] * static_cast<float>(region.height));
    region.page = std::move(packedPage);
    return region;
}

} // namespace

Atlas MergeAtlases(std::span<const Atlas> atlases, std::span<const Box> places, std::shared_ptr<AtlasPage> packedPage)
{
    Atlas merged{packedPage};
    for (std::size_t i = 0; i < atlases.size(); ++i) {
        for (const AtlasRegion& region : atlases[i].regions) {
            const AtlasRegion shifted = Shifted(region, places[i], packedPage);
            if (i > 0)
                std::ranges::replace(merged.regions, shifted.name, shifted, &AtlasRegion::name);
            merged.regions.push_back(shifted);
        }
    }
    return merged;
}

} // namespace Orvel::Spine
