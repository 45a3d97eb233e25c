#pragma once

#include "framework/savedata/SaveData.h"

// Whether the player has accepted the terms of service on this device. The server is not told.
struct TermsOfServiceAgreementSaveData : Orvel::SaveData::SaveData<TermsOfServiceAgreementSaveData> {
    bool IsAgree = false;

    static const RecordTable<TermsOfServiceAgreementSaveData>& Describe();
};
