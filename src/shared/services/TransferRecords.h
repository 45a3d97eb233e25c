#pragma once

#include "core/Record.h"

namespace Shared::Services {

// The means of moving an account to another device.
enum class TransferType { Code, Apple, Twitter, EnglishCode };
const EnumTable& DescribeEnum(TransferType);

// Which means of transfer an account has.
struct TransferStatus {
    bool IsCodeIssued = false;
    OrderedMap<TransferType, std::string> ServiceIds; // the linked accounts

    static const RecordTable<TransferStatus>& Describe();
};

// The account that a transfer or a registration would reach.
struct TransferUserInfo {
    std::string TransactionKey; // secret; completes it
    std::string Name;
    int Level = 0;

    static const RecordTable<TransferUserInfo>& Describe();
};

// The sign-in that is linked now.
struct TransferRegisterResponse {
    TransferType Type{};
    std::string Identifier;

    static const RecordTable<TransferRegisterResponse>& Describe();
};

// Starts one sign-in.
struct TransferAppleAuthData {
    std::string Nonce;
    bool DisableAppleFramework = false; // go through the browser

    static const RecordTable<TransferAppleAuthData>& Describe();
};

} // namespace Shared::Services

namespace Shared::Objects {

// The result of a sign-in in the browser, handed back through a link.
struct SNSDeepLinkData {
    Services::TransferType Target{};
    std::optional<Services::TransferUserInfo>
        RegisterOverwriteUserInfo;                        // the other account that this sign-in is linked to already
    std::tuple<std::string, std::string> SNSTransferData; // of a transfer: the first is its transaction key
    int StatusCode = 0;                                   // 0, or an ApiStatusCode

    bool IsRegister() const { return std::get<0>(SNSTransferData).empty(); }

    static const RecordTable<SNSDeepLinkData>& Describe();
};

} // namespace Shared::Objects
