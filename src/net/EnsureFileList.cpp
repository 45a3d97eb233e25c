#include "net/EnsureFileList.h"

#include "assets/downloads/RevisionManager.h"
#include "net/ApiClient.h"
#include "shared/api/ISystemService.h"

Task<> EnsureFileListAsync()
{
    if (RevisionManager::Instance()->HasServerItems())
        return {};
    return ApiClient::Create<Shared::Services::ISystemService>().PingAsync();
}
