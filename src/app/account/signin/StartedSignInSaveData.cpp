#include "app/account/signin/StartedSignInSaveData.h"

#include "app/links/DeepLinkManager.h"
#include "core/RecordTable.h"

void StartedSignInSaveData::Remember(Shared::Services::TransferType target, bool isRegister)
{
    StartedSignInSaveData{.Target = target, .IsRegister = isRegister}.Save();
}

std::optional<Shared::Objects::SNSDeepLinkData> StartedSignInSaveData::TakeResult()
{
    auto result = DeepLinkManager::SNSDeepLinkData();
    if (!result || !IsExist())
        return std::nullopt;

    // If the sign-in has failed, the result does not say whether it was for linking or for a transfer. So only the
    // service is compared.
    const StartedSignInSaveData started = Load();
    if (result->Target != started.Target || (result->StatusCode == 0 && result->IsRegister() != started.IsRegister))
        return std::nullopt;
    Delete();
    return result;
}

const RecordTable<StartedSignInSaveData>& StartedSignInSaveData::Describe()
{
    static const RecordTable<StartedSignInSaveData> table{
        "StartedSignInSaveData",
        {"Target", &StartedSignInSaveData::Target},
        {"IsRegister", &StartedSignInSaveData::IsRegister},
    };
    return table;
}
