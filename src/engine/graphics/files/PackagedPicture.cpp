#include "engine/graphics/files/PackagedPicture.h"

#include "core/Files.h"
#include "core/Installation.h"
#include "core/Places.h"
#include "engine/graphics/Picture.h"
#include "engine/graphics/Texture.h"
#include "engine/graphics/files/Png.h"

#include <fmt/core.h>
#include <pugixml.hpp>

#include <sstream>
#include <stdexcept>

namespace Engine {
namespace {

// Pictures with a side of this many pixels or more are drawn at about their own size, so mipmaps would only cost time.
constexpr int SideWithoutMipmaps = 1280;

template <std::size_t Count>
std::optional<std::array<float, Count>> Numbers(pugi::xml_node root, const char* attribute, std::string_view name)
{
    if (!root.attribute(attribute))
        return std::nullopt;
    std::string text = root.attribute(attribute).value();
    std::ranges::replace(text, ',', ' ');
    std::istringstream words(text);
    std::array<float, Count> numbers{};
    for (float& number : numbers) {
        if (!(words >> number))
            throw std::runtime_error(
                fmt::format("The attribute {} of the picture {} needs {} numbers", attribute, name, Count));
    }
    return numbers;
}

// Returns what a PNG file cannot store, such as the border. Reads it from the SVG drawing with the same name, from
// which the PNG file was made. If there is no such drawing, returns the defaults.
PictureOptions OptionsFromDrawing(std::string_view name, int pixelWidth)
{
    pugi::xml_document drawing;
    drawing.load_file((ContentFolder() / "pictures" / fmt::format("{}.svg", name)).c_str());
    const pugi::xml_node root = drawing.document_element();

    PictureOptions options;
    if (const auto view = Numbers<4>(root, "viewBox", name); view && (*view)[2] > 0)
        options.density = float(pixelWidth) / (*view)[2];
    if (const auto border = Numbers<4>(root, "data-border", name))
        options.border = Margins{(*border)[0], (*border)[1], (*border)[2], (*border)[3]} * options.density;
    if (const auto pivot = Numbers<2>(root, "data-pivot", name))
        options.pivot = {(*pivot)[0], (*pivot)[1]};
    return options;
}

} // namespace

std::shared_ptr<Picture> ReadPackagedPicture(std::string_view name)
{
    const auto file = SafePath(Places::Packaged() / "pictures", fmt::format("{}.png", name));
    std::optional<Bytes> bytes = file ? ReadFile(*file) : std::nullopt;
    if (!bytes)
        return nullptr;

    const std::runtime_error broken(fmt::format("The picture {} cannot be read", name));
    const std::optional<PixelSize> size = MeasurePng(*bytes);
    if (!size)
        throw broken;
    auto decode = [bytes = std::move(*bytes), broken] {
        std::optional<Bitmap> pixels = DecodePng(bytes);
        if (!pixels)
            throw broken;
        return std::move(*pixels);
    };
    const TextureOptions options{.mipmaps = std::max(size->width, size->height) < SideWithoutMipmaps};
    return std::make_shared<Picture>(std::make_shared<Texture>(size->width, size->height, std::move(decode), options),
                                     OptionsFromDrawing(name, size->width));
}

} // namespace Engine
