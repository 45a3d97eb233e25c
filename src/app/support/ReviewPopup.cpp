#include "app/support/ReviewPopup.h"

#include "app/account/TitleMenuPopup.h"
#include "core/RecordTable.h"
#include "engine/services/AddressOpener.h"
#include "framework/appbase/Popup.h"
#include "net/ApiClient.h"
#include "shared/services/LoginRecords.h"

namespace {

Task<> OfferPageAsync(CommonTextType title, CommonTextType request, CommonTextType consent, std::string address)
{
    if (address.empty())
        co_return;
    if (co_await Popup(title).ShowOkCancelPopupAsync(request, CommonTextType::No, consent))
        AddressOpener::Get().Open(address);
}

} // namespace

Task<> ReviewPopup::OpenAsync()
{
    const auto servers = ApiClient::InitializeResponse();
    auto saveData = ReviewPopupSaveData::Load();
    if (servers->IsAppleReview || saveData.HasShowedBefore)
        co_return;

    // This is saved before the question appears, so that the player is not asked again if the game is closed now.
    saveData.HasShowedBefore = true;
    saveData.Save();

    if (co_await Popup().ShowOkCancelPopupAsync(CommonTextType::CongratulateFullCombo, CommonTextType::No,
                                                CommonTextType::Yes)) {
        co_await OfferPageAsync(CommonTextType::Review, CommonTextType::ReviewRequest, CommonTextType::WriteReview,
                                servers->AppStoreUrl);
    } else if (const auto survey = co_await TitleMenuPopup::GetSurveyUrlAsync()) {
        co_await OfferPageAsync(CommonTextType::Survey, CommonTextType::SurveyRequest, CommonTextType::Yes, *survey);
    }
}

const RecordTable<ReviewPopupSaveData>& ReviewPopupSaveData::Describe()
{
    static const RecordTable<ReviewPopupSaveData> table{
        "ReviewPopupSaveData",
        {"HasShowedBefore", &ReviewPopupSaveData::HasShowedBefore},
    };
    return table;
}
