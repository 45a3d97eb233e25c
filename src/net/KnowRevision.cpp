#include "net/KnowRevision.h"

#include "assets/downloads/RevisionManager.h"
#include "net/ApiClient.h"
#include "shared/api/ISystemService.h"

Task<> KnowRevisionAsync()
{
    if (RevisionManager::Instance()->HasServerItems())
        return {};
    return ApiClient::Create<Shared::Services::ISystemService>().PingAsync();
}
