#pragma once

#include "core/Record.h"

namespace Shared::Services {

// The means of moving an account to another device.
enum class TransferType { Code, Apple, Twitter, EnglishCode };
const EnumTable& DescribeEnum(TransferType);

// Which means of transfer an account has.
struct TransferStatus {
    bool IsCodeIssued = false;
    OrderedMap<TransferType, std::string> ServiceIds; // the accounts at sign-in services that are linked

    static const RecordTable<TransferStatus>& Describe();
};

// An account that the client shows before the player decides: the account that a transfer would bring to this device,
// or the other account to which a sign-in is linked already.
struct TransferUserInfo {
    std::string TransactionKey; // secret; the client sends it back to go through with the transfer or the link
    std::string Name;
    int Level = 0;

    static const RecordTable<TransferUserInfo>& Describe();
};

// The sign-in that is now linked to the account.
struct TransferRegisterResponse {
    TransferType Type{};
    std::string Identifier;

    static const RecordTable<TransferRegisterResponse>& Describe();
};

// What the client needs to begin a sign-in with Apple.
struct TransferAppleAuthData {
    std::string Nonce;
    bool DisableAppleFramework = false; // true: the sign-in takes place in the browser

    static const RecordTable<TransferAppleAuthData>& Describe();
};

} // namespace Shared::Services

namespace Shared::Objects {

// The result of a sign-in in the browser, which hands it back to the game through a link.
struct SNSDeepLinkData {
    Services::TransferType Target{};
    std::optional<Services::TransferUserInfo>
        RegisterOverwriteUserInfo;                        // the other account that this sign-in is linked to already
    std::tuple<std::string, std::string> SNSTransferData; // only for a transfer: the first text is its transaction key
    int StatusCode = 0;                                   // 0, or an ApiStatusCode

    bool IsRegister() const { return std::get<0>(SNSTransferData).empty(); }

    static const RecordTable<SNSDeepLinkData>& Describe();
};

} // namespace Shared::Objects
