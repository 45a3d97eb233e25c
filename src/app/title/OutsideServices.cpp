#include "app/title/OutsideServices.h"

#include "app/terms/TermsOfServiceAgreementSaveData.h"
#include "core/ServiceSettings.h"
#include "engine/services/EventAttribution.h"
#include "engine/services/InstallAttribution.h"
#include "engine/services/SocialNetwork.h"

namespace {

Task<bool> ReportActivationAsync()
{
    SocialNetwork& network = SocialNetwork::Get();
    if (!network.IsInitialized())
        co_await network.InitializeAsync();
    if (network.IsInitialized())
        network.ReportActivation();
    co_return network.IsInitialized();
}

Task<> StartSocialNetworkAsync()
{
    if (co_await ReportActivationAsync())
        SocialNetwork::Get().SetAdvertiserIdCollection(EventAttribution::Get().Authorization()
                                                       == TrackingAuthorization::Authorized);
}

} // namespace

void OutsideServices::InitSDK()
{
    StartSocialNetworkAsync().Forget();
    InstallAttribution::Get().Initialize(ServiceSettings::Instance().InstallAttributionKey);
    InstallAttribution::Get().Start();
}

void OutsideServices::ReportResume()
{
    if (TermsOfServiceAgreementSaveData::Load().IsAgree)
        ReportActivationAsync().Forget();
}
