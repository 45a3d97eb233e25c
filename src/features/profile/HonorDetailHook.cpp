#include "features/profile/HonorPopup.h"
#include "framework/popup/PopupCreator.h"
#include "ui/items/ItemDetails.h"

namespace {

Task<> ShowHonorAsync(const HonorMaster* honor)
{
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<HonorPopup>();
    co_await popup->ShowAsync(honor);
}

const HookUp honorDetail(ItemDetails::ShowHonorAsync, ShowHonorAsync);

} // namespace
