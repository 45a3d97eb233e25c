#pragma once

#include "framework/savedata/SaveData.h"
#include "shared/services/TransferRecords.h"

// The sign-in for which this device has opened the browser. Any web page or program can send a link with a result to
// the game. So a result is only accepted if it belongs to this sign-in. The record is saved, because the system may
// close the game while the browser is open.
struct StartedSignInSaveData : Orvel::SaveData::SaveData<StartedSignInSaveData> {
    Shared::Services::TransferType Target{};
    bool IsRegister = false;

    static void Remember(Shared::Services::TransferType target, bool isRegister);

    // If a link has brought the result of the saved sign-in, returns the result and deletes the saved sign-in. Discards
    // any other result.
    static std::optional<Shared::Objects::SNSDeepLinkData> TakeResult();

    static const RecordTable<StartedSignInSaveData>& Describe();
};
