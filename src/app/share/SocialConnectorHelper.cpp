#include "app/share/SocialConnectorHelper.h"

#include "app/links/DeepLinkManager.h"
#include "app/share/ScreenShotUtility.h"
#include "engine/services/ShareSheet.h"
#include "net/ApiClient.h"
#include "shared/Config.h"
#include "shared/Player.h"
#include "shared/api/IUserService.h"
#include "shared/helpers/CommonTexts.h"

namespace {

std::string StoreLinkWith(const std::string& query)
{
    const std::string& url = SocialConnectorHelper::URL();
    return query.empty() ? url : url + (url.contains('?') ? '&' : '?') + query;
}

std::string LinkBlock(CommonTextType textTemplate, const std::string& query)
{
    if (textTemplate != CommonTextType::SharePrivateRoom)
        return StoreLinkWith(query);
    const std::string invitation =
        DeepLinkManager::CreateQueryString(DeepLinkManager::DeepLinkTarget::PrivateRoom, query);
    return StoreLinkWith(invitation) + "\n私人房間ID:" + query + "\n";
}

// Hides parts of the screen, takes the screenshot, and shows them again. All of this happens within one frame, so the
// player does not see it.
Bitmap DrawForOthers(const SocialConnectorHelper::LeaveOut& leaveOut, const std::vector<ProfileAccessType>& hidden)
{
    if (!leaveOut)
        return Renderer::Snapshot();
    const OnExit showAll([&] { leaveOut({}); });
    leaveOut(hidden);
    return Renderer::Snapshot();
}

} // namespace

const std::string& SocialConnectorHelper::URL()
{
    return Orvel::Config::Instance().StorePageURL;
}

Task<> SocialConnectorHelper::ShareWithScreenshotAsync(CommonTextType textTemplate, std::string query,
                                                       std::optional<std::filesystem::path> imagePath,
                                                       std::vector<std::string> args, LeaveOut leaveOut)
{
    const auto hidden = co_await ApiClient::Create<Shared::Services::IUserService>().GetProfileConfigsAsync();
    std::string links = LinkBlock(textTemplate, query);
    if (std::ranges::count(hidden, ProfileAccessType::PlayerId) == 0)
        links += "\n👤" + Player::Data->Profile->PlayerId.value_or("");

    std::vector<FormatArgument> arguments{links};
    arguments.insert(arguments.end(), args.begin(), args.end());
    const std::string text = FormatList(GetText(textTemplate), arguments);

    if (!imagePath)
        imagePath = co_await ScreenShotUtility::CaptureAsync([=] { return DrawForOthers(leaveOut, hidden); });
    ShareSheet::Get().Share({text, "", *imagePath});
}
