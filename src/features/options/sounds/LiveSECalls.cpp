#include "features/options/sounds/LiveSECalls.h"

#include "features/options/sounds/LiveSEModel.h"
#include "net/ApiClient.h"
#include "net/Merged.h"
#include "net/UnlessRefused.h"
#include "shared/api/IClubService.h"
#include "shared/helpers/CommonValueType.h"

using Shared::Objects::LiveSE;
using Shared::Services::ApiStatusCode;
using Shared::Services::IClubService;

namespace {

// Each with its own text, but for a name of the wrong length.
std::vector<Refusal> AnyRefusal()
{
    const int maxLength = CommonValueTypeExtensions::GetValue(CommonValueType::LiveSEPresetNameMaxLength);
    std::vector<Refusal> refusals;
    for (const ApiStatusCode code : EnumValues<ApiStatusCode>()) {
        refusals.push_back({code});
        if (code == ApiStatusCode::StringLengthNotCorrect)
            refusals.back().Message =
                CommonTextTypeExtensions::Format(CommonTextType::LiveSEPresetNameLengthLimit, maxLength);
    }
    return refusals;
}

void PlayInLives(const LiveSE& preset)
{
    Player::Data->LiveSEs = LiveSEModel::IdsOf(LiveSEModel::SlotsOf(preset.LiveSEIds));
}

} // namespace

Task<bool> LiveSECalls::StorePresetAsync(LiveSE preset)
{
    if (!co_await UnlessRefused(ApiClient::Create<IClubService>().SetLiveSEPresetAsync(preset), AnyRefusal()))
        co_return false;
    if (preset.IsActive)
        PlayInLives(preset);
    co_return true;
}

Task<bool> LiveSECalls::ActivateAsync(LiveSE preset)
{
    if (!co_await UnlessRefused(ApiClient::Create<IClubService>().SetLiveSEAsync(preset.PresetId), AnyRefusal()))
        co_return false;
    PlayInLives(preset);
    co_return true;
}

Task<bool> LiveSECalls::BuyPackAsync(int packId)
{
    const auto changes =
        co_await UnlessRefused(Merged(ApiClient::Create<IClubService>().BuyLiveSEAsync(packId)), AnyRefusal());
    co_return changes.has_value();
}
