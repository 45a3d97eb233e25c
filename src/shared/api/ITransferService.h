#pragma once

#include "shared/api/Method.h"
#include "shared/services/TransferRecords.h"

namespace Shared::Services {

// Moves an account to another device, by a transfer code or by signing in to an outside account. `userToken` is the
// login token that is stored on the calling device; a new device has none. If this token belongs to the same account,
// the server refuses the transfer, because the device already has the account.
struct ITransferService {
    static constexpr Method<TransferStatus()> GetTransferStatusAsync{"ITransferService/GetTransferStatusAsync"};
    static constexpr Method<std::string(std::string password, TransferType transferType)> CreateTransferCodeAsync{
        "ITransferService/CreateTransferCodeAsync"};
    static constexpr Method<TransferAppleAuthData()> CreateAppleRegisterRequestAsync{
        "ITransferService/CreateAppleRegisterRequestAsync"};
    static constexpr Method<TransferAppleAuthData()> CreateAppleTransferRequestAsync{
        "ITransferService/CreateAppleTransferRequestAsync"};
    static constexpr Method<std::optional<TransferUserInfo>(std::string nonce, std::string idToken)>
        RegisterFromAppleAuthServiceAsync{"ITransferService/RegisterFromAppleAuthServiceAsync"};
    static constexpr Method<TransferRegisterResponse(std::string transactionKey)> ContinueRegisterTransferAsync{
        "ITransferService/ContinueRegisterTransferAsync"};
    static constexpr Method<std::string(TransferType transferType)> GetRegisterRequestUrlAsync{
        "ITransferService/GetRegisterRequestUrlAsync"};
    static constexpr Method<void(TransferType transferType)> DeregisterTransferAsync{
        "ITransferService/DeregisterTransferAsync"};
    static constexpr Method<std::string(TransferType transferType)> GetTransferRequestUrlAsync{
        "ITransferService/GetTransferRequestUrlAsync"};
    static constexpr Method<TransferUserInfo(std::string transferCode, std::string password,
                                             std::optional<std::string> userToken)>
        GetTransferUserInfoByCodeAsync{"ITransferService/GetTransferUserInfoByCodeAsync"};
    static constexpr Method<TransferUserInfo(std::string nonce, std::string idToken,
                                             std::optional<std::string> userToken)>
        GetTransferUserInfoByAppleAuthServiceAsync{"ITransferService/GetTransferUserInfoByAppleAuthServiceAsync"};
    static constexpr Method<TransferUserInfo(std::string transactionKey, std::optional<std::string> userToken)>
        GetTransferUserInfoByTokenAsync{"ITransferService/GetTransferUserInfoByTokenAsync"};
    static constexpr Method<std::string(std::string transactionKey)> TransferAsync{"ITransferService/TransferAsync"};
    static constexpr Method<TransferUserInfo(std::string transferCode, std::string password)> GetMigrationUserInfoAsync{
        "ITransferService/GetMigrationUserInfoAsync"};
    static constexpr Method<std::string(std::string transactionKey)> MigrationAsync{"ITransferService/MigrationAsync"};
};

using TransferServiceClient = ITransferService;

} // namespace Shared::Services
