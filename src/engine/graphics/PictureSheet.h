#pragma once

#include "engine/tasks/Task.h"

#include <memory>
#include <span>
#include <string_view>
#include <vector>

// The pictures of a folder that is named "sheet" share one texture, so that any mix of them is drawn in one call.
// They cannot repeat and have no mipmaps. Those of a folder named "farsheet" have, and do not flicker when they are far
// away; their edges must be clear.
namespace Engine {

class Picture;

// "live/sheet/" for "live/sheet/slot"; empty for a picture that lies in another folder.
std::string_view SheetFolderOf(std::string_view pictureName);

// The same pictures as parts of one new texture, which is filled when it is first needed. Null stays null.
std::vector<std::shared_ptr<Picture>> PutOnOneSheet(std::span<const std::shared_ptr<Picture>> pictures,
                                                    std::string_view sheetFolder = {});

// For downloads that are larger than they are shown: whole pictures that are higher than that many pixels are shrunk
// first, on workers. They keep their size in units.
Task<std::vector<std::shared_ptr<Picture>>> ShrinkOntoOneSheetAsync(std::vector<std::shared_ptr<Picture>> pictures,
                                                                    int height);

} // namespace Engine
