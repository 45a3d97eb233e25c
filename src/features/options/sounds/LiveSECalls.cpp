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

Refusal NameTooLong()
{
    const int maxLength = CommonValueTypeExtensions::GetValue(CommonValueType::LiveSEPresetNameMaxLength);
    return {ApiStatusCode::StringLengthNotCorrect,
            CommonTextTypeExtensions::Format(CommonTextType::LiveSEPresetNameLengthLimit, maxLength)};
}

void PlayInLives(const LiveSE& preset)
{
    Player::Data->LiveSEs = LiveSEModel::IdsOf(LiveSEModel::SlotsOf(preset.LiveSEIds));
}

} // namespace

Task<bool> LiveSECalls::StorePresetAsync(LiveSE preset)
{
    if (!co_await UnlessRefused(ApiClient::Create<IClubService>().SetLiveSEPresetAsync(preset), {NameTooLong()}))
        co_return false;
    if (preset.IsActive)
        PlayInLives(preset);
    co_return true;
}

Task<bool> LiveSECalls::ActivateAsync(LiveSE preset)
{
    if (!co_await UnlessRefused(ApiClient::Create<IClubService>().SetLiveSEAsync(preset.PresetId)))
        co_return false;
    PlayInLives(preset);
    co_return true;
}

Task<bool> LiveSECalls::BuyPackAsync(int packId)
{
    co_return (co_await UnlessRefused(Merged(ApiClient::Create<IClubService>().BuyLiveSEAsync(packId)))).has_value();
}
