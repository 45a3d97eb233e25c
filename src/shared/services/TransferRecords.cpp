#include "shared/services/TransferRecords.h"

#include "core/RecordTable.h"

namespace Shared::Services {

const EnumTable& DescribeEnum(TransferType)
{
    using enum TransferType;
    static const EnumTable table{
        {Code, "Code", "引繼碼"},
        {Apple, "Apple", "Apple"},
        {Twitter, "Twitter", "Twitter"},
        {EnglishCode, "EnglishCode", "英語版引繼碼"},
    };
    return table;
}

const RecordTable<TransferStatus>& TransferStatus::Describe()
{
    static const RecordTable<TransferStatus> table{
        "TransferStatus",
        {0, "IsCodeIssued", &TransferStatus::IsCodeIssued},
        {1, "ServiceIds", &TransferStatus::ServiceIds},
    };
    return table;
}

const RecordTable<TransferUserInfo>& TransferUserInfo::Describe()
{
    static const RecordTable<TransferUserInfo> table{
        "TransferUserInfo",
        {0, "TransactionKey", &TransferUserInfo::TransactionKey},
        {1, "Name", &TransferUserInfo::Name},
        {2, "Level", &TransferUserInfo::Level},
    };
    return table;
}

const RecordTable<TransferRegisterResponse>& TransferRegisterResponse::Describe()
{
    static const RecordTable<TransferRegisterResponse> table{
        "TransferRegisterResponse",
        {0, "Type", &TransferRegisterResponse::Type},
        {1, "Identifier", &TransferRegisterResponse::Identifier},
    };
    return table;
}

const RecordTable<TransferAppleAuthData>& TransferAppleAuthData::Describe()
{
    static const RecordTable<TransferAppleAuthData> table{
        "TransferAppleAuthData",
        {0, "Nonce", &TransferAppleAuthData::Nonce},
        {1, "DisableAppleFramework", &TransferAppleAuthData::DisableAppleFramework},
    };
    return table;
}

} // namespace Shared::Services

namespace Shared::Objects {

const RecordTable<SNSDeepLinkData>& SNSDeepLinkData::Describe()
{
    static const RecordTable<SNSDeepLinkData> table{
        "SNSDeepLinkData",
        {0, "Target", &SNSDeepLinkData::Target},
        {1, "RegisterOverwriteUserInfo", &SNSDeepLinkData::RegisterOverwriteUserInfo},
        {2, "SNSTransferData", &SNSDeepLinkData::SNSTransferData},
        {3, "StatusCode", &SNSDeepLinkData::StatusCode},
    };
    return table;
}

} // namespace Shared::Objects
