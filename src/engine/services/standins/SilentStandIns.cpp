#include "engine/services/standins/SilentStandIns.h"

#include "engine/services/standins/DeviceStandIn.h"

namespace Engine {

namespace {

template <class T> Task<T> NotSupportedAsync()
{
    co_await ServiceDelay();
    throw SignInError(SignInError::NotSupported, "Signing in with the device's own account is not supported");
}

Task<> SendMessagingTokenAsync()
{
    co_await ServiceDelay();
    Analytics::Get().OnMessagingToken.Invoke(DeviceStandIn::KeptIdentifier("messaging-token"));
}

Task<bool> StartAnalyticsAsync(bool isAvailable)
{
    co_await ServiceDelay();
    if (isAvailable)
        SendMessagingTokenAsync().Forget();
    co_return isAvailable;
}

} // namespace

Vibration& Vibration::Get()
{
    return VibrationStandIn::Instance();
}

NativeSignIn& NativeSignIn::Get()
{
    return NativeSignInStandIn::Instance();
}

Analytics& Analytics::Get()
{
    return AnalyticsStandIn::Instance();
}

EventAttribution& EventAttribution::Get()
{
    return EventAttributionStandIn::Instance();
}

InstallAttribution& InstallAttribution::Get()
{
    return InstallAttributionStandIn::Instance();
}

SocialNetwork& SocialNetwork::Get()
{
    return SocialNetworkStandIn::Instance();
}

Task<SignInCredential> NativeSignInStandIn::SignInAsync(std::string)
{
    Note("SignIn");
    return Credential ? DoneTask(*Credential) : NotSupportedAsync<SignInCredential>();
}

Task<CredentialState> NativeSignInStandIn::GetCredentialStateAsync(std::string)
{
    Note("GetCredentialState");
    return NotSupportedAsync<CredentialState>();
}

Task<bool> AnalyticsStandIn::StartAsync()
{
    Note("Start");
    return StartAnalyticsAsync(IsAvailable);
}

void AnalyticsStandIn::LogEvent(std::string_view name, const std::vector<AnalyticsParameter>& parameters)
{
    std::string request = fmt::format("LogEvent {}", name);
    for (const AnalyticsParameter& parameter : parameters)
        std::visit([&](const auto& value) { request += fmt::format(" {}={}", parameter.Name, value); },
                   parameter.Value);
    Note(std::move(request));
}

// The token may be recorded: it only tells the service which event is meant, and gives access to nothing.
void EventAttributionStandIn::TrackEvent(std::string_view token, const std::optional<AttributedRevenue>& revenue)
{
    Note(revenue
             ? fmt::format("TrackEvent {} {} {} {}", token, revenue->Amount, revenue->Currency, revenue->TransactionId)
             : fmt::format("TrackEvent {}", token));
}

Task<> SocialNetworkStandIn::InitializeAsync()
{
    Note("Initialize");
    if (!_initialization)
        _initialization = ServiceDelay();
    return *_initialization;
}

void SocialNetworkStandIn::SetAdvertiserIdCollection(bool isEnabled)
{
    Note(fmt::format("SetAdvertiserIdCollection {}", isEnabled));
}

} // namespace Engine
