#include "features/music/detail/MusicDetailPopup.h"
#include "framework/popup/PopupCreator.h"
#include "ui/items/ItemDetails.h"

namespace {

Task<> ShowMusicAsync(const MusicMaster* music)
{
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<MusicDetailPopup>();
    co_await popup->ShowAsync(music);
}

const HookUp musicDetail(ItemDetails::ShowMusicAsync, ShowMusicAsync);

} // namespace
