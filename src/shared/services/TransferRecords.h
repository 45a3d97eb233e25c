#pragma once

#include "core/Record.h"

namespace Shared::Services {

// The ways to move an account to another device.
enum class TransferType { Code, Apple, Twitter, EnglishCode };
const EnumTable& DescribeEnum(TransferType);

// The ways of transfer that are set up for an account.
struct TransferStatus {
    bool IsCodeIssued = false;
    OrderedMap<TransferType, std::string> ServiceIds; // the linked accounts at sign-in services

    static const RecordTable<TransferStatus>& Describe();
};

// The account that the player is asked to confirm. In a transfer, this is the account that will be moved to the device.
// When the player links a sign-in that is already in use, this is the account to which it is linked so far.
struct TransferUserInfo {
    std::string TransactionKey; // secret; the client sends it back when the player confirms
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

// The result of a sign-in in the browser. The browser passes it to the game in a link.
struct SNSDeepLinkData {
    Services::TransferType Target{};
    // when linking: another player to whom the outside account is already linked; empty if there is none
    std::optional<Services::TransferUserInfo> RegisterOverwriteUserInfo;
    std::tuple<std::string, std::string> SNSTransferData; // in a transfer: the transaction key, and an unused text
    int StatusCode = 0;                                   // 0 after a successful sign-in, otherwise an ApiStatusCode

    bool IsRegister() const { return std::get<0>(SNSTransferData).empty(); }

    static const RecordTable<SNSDeepLinkData>& Describe();
};

} // namespace Shared::Objects
