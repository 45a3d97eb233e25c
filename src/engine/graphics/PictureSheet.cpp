#include "engine/graphics/PictureSheet.h"

#include "engine/graphics/Pack.h"
#include "engine/graphics/Picture.h"
#include "engine/graphics/Texture.h"
#include "engine/graphics/UploadAhead.h"
#include "engine/tasks/Combinators.h"
#include "engine/tasks/Waits.h"
#include "engine/tasks/Workers.h"

#include <algorithm>
#include <stdexcept>

namespace Engine {
namespace {

constexpr float LongestSheetSide = 4096;
constexpr int Border = 1;
// The width of the transparent margin around each picture on a sheet with mipmaps. With it, a picture mixes with its
// neighbours only when it is drawn at less than a sixteenth of its size.
constexpr int MipmapMargin = 16;

bool IsFolderNamed(std::string_view folder, const std::string& name)
{
    return folder == name + "/" || folder.ends_with("/" + name + "/");
}

bool HasMipmaps(std::string_view sheetFolder)
{
    return IsFolderNamed(sheetFolder, "farsheet");
}

// Pastes the picture, and surrounds it with a copy of its outermost pixels. Otherwise smooth scaling would mix its edge
// with the pictures beside it.
void PasteWithBorder(Bitmap& sheet, const Bitmap& pixels, int column, int row)
{
    for (const int across : {0, 2 * Border, Border}) {
        for (const int down : {0, 2 * Border, Border})
            sheet.Paste(pixels, column + across, row + down);
    }
}

// Arranges the pictures on the smallest sheet that holds them all.
std::vector<Box> PlacesOnSheet(std::span<const Vector2> sizes)
{
    for (float side = 256; side <= LongestSheetSide; side *= 2) {
        if (std::optional<std::vector<Box>> places = Shelve(sizes, side))
            return std::move(*places);
    }
    throw std::runtime_error("The pictures of a folder named \"sheet\" do not fit into one texture");
}

// Returns a copy of the picture that is at most `height` pixels high. Small pictures are copied too: a worker thread
// will read the returned texture, and no other thread may use it meanwhile.
Task<std::shared_ptr<Picture>> ShrinkAsync(std::shared_ptr<Picture> picture, int height)
{
    if (!picture)
        return DoneTask(std::move(picture));
    height = std::min(height, picture->GetTexture()->Height());
    const Vector2 size = picture->Size();
    return OnWorker([pixels = picture->GetTexture()->ReadPixels(), size, pivot = picture->Pivot(), height] {
        const int width = std::max(1, pixels.Width() * height / pixels.Height());
        return Picture::From(std::make_shared<Texture>(pixels.Resized(width, height)),
                             {.pivot = pivot, .density = float(height) / size.y});
    });
}

} // namespace

std::string_view SheetFolderOf(std::string_view pictureName)
{
    const std::string_view folder = pictureName.substr(0, pictureName.rfind('/') + 1);
    return IsFolderNamed(folder, "sheet") || HasMipmaps(folder) ? folder : std::string_view();
}

std::vector<std::shared_ptr<Picture>> PutOnOneSheet(std::span<const std::shared_ptr<Picture>> pictures,
                                                    std::string_view sheetFolder)
{
    const bool mipmaps = HasMipmaps(sheetFolder);
    const float margin = mipmaps ? MipmapMargin : Border;
    std::vector<std::shared_ptr<Texture>> textures;
    std::vector<Vector2> sizes;
    for (const std::shared_ptr<Picture>& picture : pictures) {
        textures.push_back(picture ? picture->GetTexture() : nullptr);
        sizes.push_back(picture ? picture->GetTexture()->Size() + Vector2{2 * margin, 2 * margin} : Vector2{});
    }
    const std::vector<Box> places = PlacesOnSheet(sizes);
    Box whole = Box::Unit();
    for (const Box& place : places)
        whole = whole.Including(place);

    const auto fill = [textures, places, whole, margin] {
        Bitmap pixels(int(whole.width), int(whole.height));
        for (std::size_t index = 0; index < textures.size(); ++index) {
            if (const Box place = places[index].Expanded(Border - margin); textures[index])
                PasteWithBorder(pixels, textures[index]->ReadPixels(), int(place.Left()),
                                int(whole.Top() - place.Top()));
        }
        return pixels;
    };
    const auto sheet =
        std::make_shared<Texture>(int(whole.width), int(whole.height), fill, TextureOptions{.mipmaps = mipmaps});

    std::vector<std::shared_ptr<Picture>> parts(pictures.size());
    for (std::size_t index = 0; index < pictures.size(); ++index) {
        const std::shared_ptr<Picture>& picture = pictures[index];
        if (!picture)
            continue;
        const float density = picture->Region().width / picture->Size().x;
        parts[index] =
            Picture::From(sheet, {.region = picture->Region().Moved(places[index].Min() + Vector2{margin, margin}),
                                  .border = picture->Border() * density,
                                  .pivot = picture->Pivot(),
                                  .density = density});
    }
    return parts;
}

Task<std::vector<std::shared_ptr<Picture>>> ShrinkOntoOneSheetAsync(std::vector<std::shared_ptr<Picture>> pictures,
                                                                    int height)
{
    std::vector<Task<std::shared_ptr<Picture>>> shrunk;
    for (const std::shared_ptr<Picture>& picture : pictures) {
        shrunk.push_back(ShrinkAsync(picture, height));
        if (picture)
            co_await NextFrame(); // copying all pictures in one frame would take too long
    }
    pictures = PutOnOneSheet(co_await WhenAll(std::move(shrunk)));
    co_await UploadAheadAsync(pictures);
    co_return pictures;
}

} // namespace Engine
