#include "app/support/SupportSite.h"

#include "core/ServiceSettings.h"
#include "engine/services/AddressOpener.h"

void SupportSite::OpenRequestForm()
{
    AddressOpener::Get().Open(ServiceSettings::Instance().SupportSite + "/webview/cs_requests.aspx");
}
