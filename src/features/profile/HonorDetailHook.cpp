#include "features/profile/HonorPopup.h"
#include "framework/popup/OpenPopup.h"
#include "ui/items/ItemDetails.h"

static const HookUp honorDetail(ItemDetails::ShowHonorAsync, OpenPopupAsync<HonorPopup>);
