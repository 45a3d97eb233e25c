#pragma once

#include "shared/api/Method.h"
#include "shared/services/TransferRecords.h"

namespace Shared::Services {

// Moves an account to another device, by a transfer code or by signing in to an outside account. `userToken` is the
// token that the calling device has stored; a new device has none. By this token, the server notices when a device asks
// for an account that is already on this device.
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
