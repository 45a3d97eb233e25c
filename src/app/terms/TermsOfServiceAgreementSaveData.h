#pragma once

#include "framework/savedata/SaveData.h"

// Whether the terms have been accepted on this device. The server is never told.
struct TermsOfServiceAgreementSaveData : Orvel::SaveData::SaveData<TermsOfServiceAgreementSaveData> {
    bool IsAgree = false;

    static const RecordTable<TermsOfServiceAgreementSaveData>& Describe();
};
