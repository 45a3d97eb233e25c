#include "features/medley/booth/SetlistCalls.h"

#include "net/ApiClient.h"
#include "net/UnlessRefused.h"
#include "shared/api/IDJBoothService.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/CommonValueType.h"

using namespace Shared::Services;

Task<bool> SetlistCalls::SetMusicAsync(DJBoothModel::Setlist setlist, std::vector<int> musicIds)
{
    const auto service = ApiClient::Create<IDJBoothService>();
    if (!co_await UnlessRefused(service.SetMedleyMusicAsync(setlist->SetlistId, musicIds)))
        co_return false;
    setlist->MusicIds = std::move(musicIds);
    co_return true;
}

Task<bool> SetlistCalls::RenameAsync(std::shared_ptr<DJBoothModel> booth, DJBoothModel::Setlist setlist,
                                     std::string title)
{
    const Task<> renaming = ApiClient::Create<IDJBoothService>().SetMedleyTitleAsync(setlist->SetlistId, title);
    // If the server refuses the title, UnlessRefused() shows a popup with the reason. This function does not wait until
    // the popup closes, so that the text field shows the former title again while the player is still reading.
    UnlessRefused(renaming).Forget();
    if (!co_await Outcome(renaming))
        co_return false;
    setlist->Title = std::move(title);
    booth->OnRenamed.Invoke();
    co_return true;
}

static Task<> ChangeOpenAsync(std::shared_ptr<DJBoothModel> booth, DJBoothModel::Setlist setlist)
{
    const int most = CommonValueTypeExtensions::GetValue(CommonValueType::DJBoothSetlistActiveLivePassMaxCount);
    const Refusal tooMany{.Code = ApiStatusCode::LimitExceed,
                          .Message = Format(CommonTextType::ExceededSetlistMaxNumber, most),
                          .Title = Format(CommonTextType::SetlistError, GetText(CommonTextType::SettingNumber)),
                          .Button = CommonTextType::Close};
    const auto service = ApiClient::Create<IDJBoothService>();
    const auto openIds = co_await UnlessRefused(
        service.SetMedleyActiveAndGetListAsync(setlist->SetlistId, !setlist->IsActive), {tooMany});
    if (openIds)
        booth->SetOpenMedleys(*openIds);
}

Task<bool> SetlistCalls::ToggleOpenAsync(std::shared_ptr<DJBoothModel> booth, DJBoothModel::Setlist setlist)
{
    const bool wasOpen = setlist->IsActive;
    co_await ChangeOpenAsync(booth, setlist);
    co_return setlist->IsActive != wasOpen;
}
