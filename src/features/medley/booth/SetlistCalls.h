#pragma once

#include "features/medley/DJBoothModel.h"

// These functions change a set list on the server. Once the server has accepted the change they also update the model,
// even if the screen has been closed meanwhile. If the server refuses, they tell the player why and return false.
namespace SetlistCalls {

Task<bool> SetMusicAsync(DJBoothModel::Setlist setlist, std::vector<int> musicIds);
Task<bool> RenameAsync(std::shared_ptr<DJBoothModel> booth, DJBoothModel::Setlist setlist, std::string title);
// Opens the set list to visitors, or closes it.
Task<bool> ToggleOpenAsync(std::shared_ptr<DJBoothModel> booth, DJBoothModel::Setlist setlist);

} // namespace SetlistCalls
