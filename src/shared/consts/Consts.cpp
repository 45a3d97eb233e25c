#include "shared/consts/Consts.h"

#include "shared/helpers/CommonTexts.h"

std::string Shared::Consts::MusicShopConsts::AllPresentNickname()
{
    return GetText(CommonTextType::AllPresentNickname);
}
