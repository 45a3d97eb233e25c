#include "engine/skeleton/Atlas.h"

#include "core/Strings.h"

#include <sstream>

namespace Engine {
namespace {

AtlasRegion ParseRegion(const std::string& line, std::shared_ptr<AtlasPage> page)
{
    AtlasRegion region{.page = std::move(page)};
    std::istringstream words(line);
    words >> region.name >> region.x >> region.y >> region.width >> region.height >> region.isTurned >> region.offset.x
        >> region.offset.y >> region.fullSize.x >> region.fullSize.y >> region.index;
    if (!words || std::min(region.width, region.height) < 1)
        throw std::runtime_error(fmt::format("'{}' is not a region of an atlas", line));
    region.drawnSize = {static_cast<float>(region.width), static_cast<float>(region.height)};
    return region;
}

} // namespace

Vector2 AtlasRegion::UvAt(Vector2 fraction) const
{
    const Vector2 size{static_cast<float>(width), static_cast<float>(height)};
    const Vector2 fromTopLeft = isTurned ? Vector2{(1 - fraction.y) * size.y, (1 - fraction.x) * size.x}
                                         : Vector2{fraction.x * size.x, (1 - fraction.y) * size.y};
    return {(static_cast<float>(x) + fromTopLeft.x) / static_cast<float>(page->width),
            1 - (static_cast<float>(y) + fromTopLeft.y) / static_cast<float>(page->height)};
}

Atlas Atlas::Parse(std::string_view text, std::shared_ptr<Texture> texture)
{
    const std::vector<std::string> lines = Split(text, '\n');
    Atlas atlas{std::make_shared<AtlasPage>()};
    if (lines.size() > 2)
        std::istringstream(lines[2]) >> atlas.page->width >> atlas.page->height;
    if (std::min(atlas.page->width, atlas.page->height) < 1)
        throw std::runtime_error(
            "An atlas must begin with an empty line, the name of its picture file, and the picture's size");
    atlas.page->fileName = Trim(lines[1]);
    atlas.page->texture = std::move(texture);

    for (const std::string& line : std::span(lines).subspan(3))
        if (!Trim(line).empty())
            atlas.regions.push_back(ParseRegion(line, atlas.page));
    return atlas;
}

const AtlasRegion* Atlas::Find(std::string_view name) const
{
    const auto found = std::ranges::find(regions, name, &AtlasRegion::name);
    return found == regions.end() ? nullptr : &*found;
}

} // namespace Engine
