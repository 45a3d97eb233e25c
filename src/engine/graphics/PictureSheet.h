#pragma once

#include "engine/tasks/Task.h"

#include <memory>
#include <span>
#include <string_view>
#include <vector>

// The pictures in a folder named "sheet" share one texture, so that any of them can be drawn together in one call. They
// cannot be tiled, and have no mipmaps.
//
// A folder named "farsheet" does the same with mipmaps, so that its pictures do not flicker when they are drawn very
// small. The edges of these pictures must be transparent.
namespace Engine {

class Picture;

// Returns the folder of a picture that belongs on a sheet: "live/sheet/" for "live/sheet/slot". Empty for all other
// pictures.
std::string_view SheetFolderOf(std::string_view pictureName);

// Returns the same pictures as parts of one new texture, whose pixels are put together when they are first needed. A
// null picture stays null.
std::vector<std::shared_ptr<Picture>> PutOnOneSheet(std::span<const std::shared_ptr<Picture>> pictures,
                                                    std::string_view sheetFolder = {});

// Like PutOnOneSheet(), but for downloaded pictures that have more pixels than the game shows. Worker threads first
// shrink each picture that is higher than `height` pixels to that height. Its size in units stays the same. Each
// picture must show its whole texture.
Task<std::vector<std::shared_ptr<Picture>>> ShrinkOntoOneSheetAsync(std::vector<std::shared_ptr<Picture>> pictures,
                                                                    int height);

} // namespace Engine
