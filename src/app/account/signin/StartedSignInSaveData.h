#pragma once

#include "framework/savedata/SaveData.h"
#include "shared/services/TransferRecords.h"

// Notes for which sign-in this device has opened the browser. Any web page or program can send the game a link with a
// result, so a result is only accepted if it answers this note. The note is saved, because the system may end the game
// while the browser is in front.
struct StartedSignInSaveData : Orvel::SaveData::SaveData<StartedSignInSaveData> {
    Shared::Services::TransferType Target{};
    bool IsRegister = false;

    static void Remember(Shared::Services::TransferType target, bool isRegister);

    // Returns the result that a link has brought if it answers the note, and deletes the note. Any other result is
    // dropped.
    static std::optional<Shared::Objects::SNSDeepLinkData> TakeResult();

    static const RecordTable<StartedSignInSaveData>& Describe();
};
