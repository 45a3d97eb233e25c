#include "features/cards/unlocks/SupportMemberUnlockPopup.h"

REGISTER_COMPONENT(SupportMemberUnlockPopup, QZVPopupContentBase);

Task<> SupportMemberUnlockPopup::OpenAsync(int beforeNum, int afterNum)
{
    SetTitle(CommonTextType::SupportMemberUnlock);
    _beforeNum->SetNumber(beforeNum);
    _afterNum->SetNumber(afterNum);
    co_await AddCloseButtonAsync();
    co_await AddButtonAsync(CommonTextType::UnitEdit, [this] { _answer.Give(true); });
    co_await ShowAsync();
}
