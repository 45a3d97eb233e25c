#pragma once

#include "framework/savedata/SaveData.h"
#include "shared/services/TransferRecords.h"

// The sign-in for which this device has opened the browser. Any page or program can send a link with a result, so only
// the one that is noted here counts. The note outlives the program, which may be ended while the browser is in front.
struct StartedSignInSaveData : Orvel::SaveData::SaveData<StartedSignInSaveData> {
    Shared::Services::TransferType Target{};
    bool IsRegister = false;

    static void Remember(Shared::Services::TransferType target, bool isRegister);

    // The result that a link has brought, if it answers the note, which it uses up. Any other result is dropped.
    static std::optional<Shared::Objects::SNSDeepLinkData> TakeResult();

    static const RecordTable<StartedSignInSaveData>& Describe();
};
