#include "shared/consts/Consts.h"

#include "framework/helpers/CommonTexts.h"

std::string Shared::Consts::MusicShopConsts::AllPresentNickname()
{
    return GetText(CommonTextType::AllPresentNickname);
}
