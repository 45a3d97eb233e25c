#include "features/profile/ProfileHelper.h"

#include "app/tutorial/TutorialManager.h"
#include "master/profile/ProfileMasters.h"
#include "net/ApiClient.h"
#include "net/UnlessRefused.h"
#include "shared/Player.h"
#include "shared/api/IUserService.h"
#include "shared/helpers/CommonValueType.h"

using namespace Shared::Services;

namespace {

std::vector<Refusal> RefusalsOfText(CommonTextType lengthMessage, CommonValueType limit)
{
    return {{ApiStatusCode::StringLengthNotCorrect, Format(lengthMessage, CommonValueTypeExtensions::GetValue(limit))},
            {ApiStatusCode::StringNGWordIncluded}};
}

} // namespace

Task<bool> ProfileHelper::EditNicknameAsync(std::string newName)
{
    // In the tutorial, the name is sent even if the player has not changed it, because the server continues the
    // tutorial when it gets this call.
    if (newName == Player::Data->Profile->Nickname && !TutorialManager::IsTutorial())
        co_return true;

    const auto refusals = RefusalsOfText(CommonTextType::PlayerNameLengthLimit, CommonValueType::NicknameMaxLength);
    if (!co_await UnlessRefused(ApiClient::Create<IUserService>().EditNicknameAsync(newName), refusals))
        co_return false;
    Player::Data->Profile->Nickname = std::move(newName);
    co_return true;
}

Task<bool> ProfileHelper::EditCommentAsync(std::string newComment)
{
    if (newComment == Player::Data->Profile->Comment)
        co_return true;

    const auto refusals = RefusalsOfText(CommonTextType::CommentLengthLimit, CommonValueType::CommentMaxLength);
    if (!co_await UnlessRefused(ApiClient::Create<IUserService>().EditCommentAsync(newComment), refusals))
        co_return false;
    Player::Data->Profile->Comment = std::move(newComment);
    co_return true;
}

Task<> ProfileHelper::ChangeHonorAsync(std::vector<const HonorMaster*> newHonor)
{
    std::vector<int> ids;
    for (const HonorMaster* honor : newHonor)
        ids.push_back(honor->Id);

    const auto worn = co_await Outcome(ApiClient::Create<IUserService>().ChangeHonorAsync(ids));
    if (!worn)
        co_await ExplainRefusalAsync(worn);
    Player::Data->Profile->Honors = *worn;
}
