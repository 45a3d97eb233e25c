#include "app/terms/TermsOfServiceAgreementSaveData.h"

#include "core/RecordTable.h"

const RecordTable<TermsOfServiceAgreementSaveData>& TermsOfServiceAgreementSaveData::Describe()
{
    static const RecordTable<TermsOfServiceAgreementSaveData> table{
        "TermsOfServiceAgreementSaveData", {"IsAgree", &TermsOfServiceAgreementSaveData::IsAgree}};
    return table;
}
