#include "features/club/ClubItemDetailPopUp.h"
#include "framework/popup/PopupCreator.h"
#include "shared/objects/Club.h"
#include "ui/items/ItemDetails.h"

namespace {

Task<> ShowClubItemAsync(int clubItemId)
{
    const auto item = Shared::Objects::ClubItem::CreatePerfectClubItem(clubItemId, true);
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<ClubItemDetailPopUp>();
    co_await popup->ShowAsync(item);
}

const HookUp clubItemDetail(ItemDetails::ShowClubItemAsync, ShowClubItemAsync);

} // namespace
