#include "features/publisher/VerdaniSystem.h"

#include "app/login/LoginSaveData.h"
#include "core/ServiceSettings.h"
#include "core/Version.h"
#include "engine/net/WebRequest.h"
#include "engine/services/Device.h"
#include "engine/services/WebAddress.h"
#include "features/publisher/VerdaniWeb.h"
#include "net/ApiClient.h"
#include "shared/Config.h"
#include "shared/Player.h"
#include "shared/services/LoginRecords.h"

VerdaniSystem::VerdaniData::VerdaniData(std::string key, std::string actionKey)
    : Game(ServiceSettings::Instance().PublisherGameCode),
      Key(std::move(key)),
      Token(LoginSaveData::Instance().Token()),
      ClientVersion(ApplicationVersion),
      OS(ApiClient::DeviceRequest().OSVersionString),
      Device(ApiClient::DeviceRequest().DeviceModel),
      Channel(Orvel::OperatingSystem::Name),
      ActionKey(std::move(actionKey))
{
    if (!Player::Data || !Player::Data->Profile)
        return;
    const Shared::Objects::UserProfile& profile = *Player::Data->Profile;
    Account = Gameuid = std::to_string(profile.Id);
    CharName = profile.Nickname;
    CharLevel = std::to_string(profile.Level.Value);
    CharId = profile.PlayerId.value_or(CharId);
}

std::string VerdaniSystem::GetVerdaniMemberURL()
{
    return Verdani::VerdaniWeb::getHtmlUrl({ServiceSettings::Instance().PublisherMemberKey, "6"});
}

void VerdaniSystem::OpenVerdaniBill()
{
    Verdani::VerdaniWeb::billing({ServiceSettings::Instance().PublisherBillingKey, "3"});
}

std::string VerdaniSystem::VerdaniTrace()
{
    return Verdani::VerdaniWeb::traceUrl({ServiceSettings::Instance().PublisherTraceKey, "10"}, GetIDFA());
}

std::string VerdaniSystem::GetIDFA()
{
    const std::string id = Engine::Device::Get().AdvertisingId();
    return id.empty() ? "0000" : id;
}

Task<> VerdaniSystem::SendTrace(Ref<Owner> owner, std::string url)
{
    if (const auto address = WebAddress::Parse(url); address && address->IsPlaceholder())
        co_return;
    WebRequest request{.Url = std::move(url), .Owner = owner};
    co_await SendAsync(std::move(request));
}
