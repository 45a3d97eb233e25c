#pragma once

#include "features/medley/DJBoothModel.h"

// Changes of a set list. The model follows once the server has accepted them, also when the screen is gone by then.
// False when it has refused, and the player is told why.
namespace SetlistCalls {

Task<bool> SetMusicAsync(DJBoothModel::Setlist setlist, std::vector<int> musicIds);
Task<bool> RenameAsync(std::shared_ptr<DJBoothModel> booth, DJBoothModel::Setlist setlist, std::string title);
// Opens the set list to visitors, or closes it.
Task<bool> ToggleOpenAsync(std::shared_ptr<DJBoothModel> booth, DJBoothModel::Setlist setlist);

} // namespace SetlistCalls
