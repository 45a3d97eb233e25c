#include "features/profile/ProfileHelper.h"

#include "app/tutorial/TutorialManager.h"
#include "framework/appbase/Popup.h"
#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/IUserService.h"
#include "shared/helpers/CommonValueType.h"

using namespace Shared::Services;

Task<bool> ProfileHelper::EditNicknameAsync(std::string newName)
{
    // In the tutorial the server goes by this call to move on.
    if (newName == Player::Data->Profile->Nickname && !TutorialManager::IsTutorial())
        co_return true;

    const auto edited = co_await Outcome(ApiClient::Create<IUserService>().EditNicknameAsync(newName));
    const RpcError* error = edited.As<RpcError>();
    if (error && error->Is(ApiStatusCode::StringLengthNotCorrect)) {
        const auto limit = CommonValueTypeExtensions::GetValue(CommonValueType::NicknameMaxLength);
        co_await Popup("確認").ShowOkPopupAsync(Format(CommonTextType::PlayerNameLengthLimit, limit));
        co_return false;
    }
    if (error && error->Is(ApiStatusCode::StringNGWordIncluded)) {
        co_await Popup("確認").ShowApiErrorPopupAsync(error->Status());
        co_return false;
    }
    edited.Rethrow();
    Player::Data->Profile->Nickname = std::move(newName);
    co_return true;
}
