#include "features/music/detail/MusicDetailPopup.h"
#include "framework/popup/OpenPopup.h"
#include "ui/items/ItemDetails.h"

static const HookUp musicDetail(ItemDetails::ShowMusicAsync, OpenPopupAsync<MusicDetailPopup>);
