#pragma once

#include "engine/services/Analytics.h"
#include "engine/services/EventAttribution.h"
#include "engine/services/InstallAttribution.h"
#include "engine/services/NativeSignIn.h"
#include "engine/services/SocialNetwork.h"
#include "engine/services/Vibration.h"
#include "engine/services/standins/StandIn.h"

namespace Engine {

// Stand-ins for services that have nothing to show on this machine. They record what they are asked to do, and some
// give a made-up answer.

class VibrationStandIn : public Vibration, public StandIn<VibrationStandIn> {
public:
    void Vibrate() override { Note("Vibrate"); }
};

class NativeSignInStandIn : public NativeSignIn, public StandIn<NativeSignInStandIn> {
public:
    bool IsSupported() override { return Credential.has_value(); }
    Task<SignInCredential> SignInAsync(std::string nonce) override;
    Task<CredentialState> GetCredentialStateAsync(std::string user) override;

    // The result of a sign-in. Only tests set it; without it, signing in is not supported.
    std::optional<SignInCredential> Credential;
};

class AnalyticsStandIn : public Analytics, public StandIn<AnalyticsStandIn> {
public:
    Task<bool> StartAsync() override;
    void LogEvent(std::string_view name, const std::vector<AnalyticsParameter>& parameters) override;

    // The result of StartAsync().
    bool IsAvailable = true;
};

class EventAttributionStandIn : public EventAttribution, public StandIn<EventAttributionStandIn> {
public:
    void Configure(const AttributionSettings&) override { Note("Configure"); }
    void Start() override { Note("Start"); }
    void TrackEvent(std::string_view token, const std::optional<AttributedRevenue>& revenue) override;
    void SetSessionParameter(std::string_view name, std::string_view value) override
    {
        Note(fmt::format("SetSessionParameter {}={}", name, value));
    }
    void SetPushToken(std::string_view) override { Note("SetPushToken"); }
    TrackingAuthorization Authorization() override { return GivenAuthorization; }

    TrackingAuthorization GivenAuthorization = TrackingAuthorization::NotDetermined;
};

class InstallAttributionStandIn : public InstallAttribution, public StandIn<InstallAttributionStandIn> {
public:
    void Initialize(std::string_view) override { Note("Initialize"); }
    void Start() override { Note("Start"); }
};

class SocialNetworkStandIn : public SocialNetwork, public StandIn<SocialNetworkStandIn> {
public:
    Task<> InitializeAsync() override;
    bool IsInitialized() override { return _initialization && !_initialization->IsRunning(); }
    void ReportActivation() override { Note("ReportActivation"); }
    void SetAdvertiserIdCollection(bool isEnabled) override;

private:
    std::optional<Task<>> _initialization;
};

} // namespace Engine
