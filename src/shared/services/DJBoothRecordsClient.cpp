#include "shared/services/DJBoothRecords.h"

#include "features/medley/MedleyNotOwnedPopup.h"
#include "master/music/MusicMaster.h"
#include "shared/Player.h"

namespace Shared::Services {

static Task<bool> RefuseAsync(std::vector<const MusicMaster*> missing, std::string buttonName)
{
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<MedleyNotOwnedPopup>();
    co_await popup->AddCancelButtonAsync();
    co_await popup->ShowAsync(missing, buttonName);
    co_await popup->WaitHideAsync();
    co_return false;
}

Task<bool> DJBoothMedley::CheckOwnedMusicAsync(std::string buttonName) const
{
    if (!IsValidMedley())
        return DoneTask(false);
    std::vector<const MusicMaster*> missing = GetMusics();
    std::erase_if(missing, Player::IsOwnedMusic);
    return missing.empty() ? DoneTask(true) : RefuseAsync(std::move(missing), std::move(buttonName));
}

} // namespace Shared::Services
