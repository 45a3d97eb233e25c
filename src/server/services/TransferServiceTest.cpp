#include "core/Strings.h"
#include "server/rooms/Rooms.h"
#include "server/testing/ServiceTest.h"
#include "server/transfer/PendingTransfers.h"
#include "server/transfer/TransferCodes.h"
#include "shared/api/ILoginService.h"
#include "shared/api/IMatchingService.h"
#include "shared/api/ITransferService.h"
#include "shared/api/IUserService.h"
#include "shared/streaminghub/IMultiLiveHub.h"

#include <regex>

namespace Server {
namespace {

using namespace Shared::Services;
using enum ApiStatusCode;
using Shared::Objects::SNSDeepLinkData;
using testing::HasSubstr;
using testing::Not;
using Transfers = ITransferService;

constexpr auto Accepted = TestDevice::Accepted;
const std::string Password = "Downstairs99";

class TransferServiceTest : public ServiceTest {
protected:
    TransferServiceTest() { _owner.Call(IUserService::EditNicknameAsync, "江茉"); }

    std::string IssueCode() { return _owner.Call(Transfers::CreateTransferCodeAsync, Password, TransferType::Code); }

    std::string KeyFor(const std::string& code)
    {
        return _newPhone.Call(Transfers::GetTransferUserInfoByCodeAsync, code, Password, std::nullopt).TransactionKey;
    }

    ApiStatusCode Try(const std::string& code, const std::string& password)
    {
        return NewDevice().StatusOf(Transfers::GetTransferUserInfoByCodeAsync, code, password, std::nullopt);
    }

    std::string Visit(const std::string& address, const std::string& choice)
    {
        return _server.MakePage("/sign-in", {{"key", Split(address, '=').back()}, {"as", choice}}).value();
    }

    SNSDeepLinkData SignIn(TestDevice& device, const auto& method, const std::string& choice)
    {
        const std::string page = Visit(device.Call(method, TransferType::Twitter), choice);
        std::smatch link;
        EXPECT_TRUE(std::regex_search(page, link, std::regex(R"(\?sns=([\w-]+))")));
        return Deserialize<SNSDeepLinkData>(FromBase64Url(link[1].str()).value());
    }

    SNSDeepLinkData Link(TestDevice& device, const std::string& choice)
    {
        return SignIn(device, Transfers::GetRegisterRequestUrlAsync, choice);
    }

    SNSDeepLinkData FindAccount(const std::string& choice)
    {
        return SignIn(_newPhone, Transfers::GetTransferRequestUrlAsync, choice);
    }

    static std::string LinkOf(TestDevice& device)
    {
        const auto links = device.Call(Transfers::GetTransferStatusAsync).ServiceIds;
        return links.contains(TransferType::Twitter) ? links.at(TransferType::Twitter) : "";
    }

    TestDevice _owner = NewDevice();
    const LoginResponse _login = _owner.Call(ILoginService::CreateUserAndLoginAsync, {}, "");
    TestDevice _newPhone = NewDevice();
};

TEST_F(TransferServiceTest, ACodeMovesTheAccountToAnotherDevice)
{
    EXPECT_FALSE(_owner.Call(Transfers::GetTransferStatusAsync).IsCodeIssued);
    const std::string code = IssueCode();
    EXPECT_THAT(code, testing::MatchesRegex("[A-Z2-9]{16}"));

    const auto found = _newPhone.Call(Transfers::GetTransferUserInfoByCodeAsync, ToLower(code), Password, std::nullopt);
    EXPECT_EQ(found.Name, "江茉");
    EXPECT_EQ(found.Level, 1);
    EXPECT_TRUE(_owner.Call(Transfers::GetTransferStatusAsync).IsCodeIssued)
        << "looking up a code must not move the account yet";

    const std::string token = _newPhone.Call(Transfers::TransferAsync, found.TransactionKey);
    EXPECT_EQ(_newPhone.Call(Transfers::TransferAsync, found.TransactionKey), token);
    EXPECT_EQ(_owner.StatusOf(Transfers::TransferAsync, found.TransactionKey), TransferTransactionFailed);

    EXPECT_EQ(_owner.StatusOf(Transfers::GetTransferStatusAsync), AnotherDeviceLogined);
    EXPECT_EQ(_owner.StatusOf(ILoginService::LoginAsync, DeviceRequest(), _login.UserToken, ""), LoginTokenNotFound);
    EXPECT_EQ(_newPhone.Call(ILoginService::LoginAsync, {}, token, "").PlayerId, _login.PlayerId);
}

TEST_F(TransferServiceTest, TheConsoleCanIssueACodeForAnAccount)
{
    const auto pair = Split(Trim(_server.RunCommand("code 1")), ' ');
    const auto found = _newPhone.Call(Transfers::GetTransferUserInfoByCodeAsync, pair.at(0), pair.at(1), std::nullopt);
    EXPECT_EQ(found.Name, "江茉");
}

TEST_F(TransferServiceTest, TheFormerDeviceLeavesItsRoomAfterATransfer)
{
    using Shared::StreamingHub::IMultiLiveHub;
    const auto stream = ConnectToRooms();
    const auto matching = _owner.Call(IMatchingService::PublicMatchingAsync, 1, 0);
    stream->Call(IMultiLiveHub::JoinPublicRoomAsync, matching.Token);

    _newPhone.Call(Transfers::TransferAsync, KeyFor(IssueCode()));
    EXPECT_EQ(_server.OpenRooms().ConnectionOf(1), nullptr);
    Pass(TimeSpan());
    EXPECT_TRUE(stream->EndStatus);
}

TEST_F(TransferServiceTest, TheServerRefusesAWrongCodeOrPassword)
{
    const std::string formerCode = IssueCode();
    const std::string code = IssueCode();
    EXPECT_EQ(Try(formerCode, Password), TransferCodeNotFound);
    EXPECT_EQ(Try(code, ToLower(Password)), TransferCodeNotFound);
    EXPECT_EQ(Try("", ""), TransferCodeNotFound);
    EXPECT_EQ(_owner.StatusOf(Transfers::GetTransferUserInfoByCodeAsync, code, Password, _login.UserToken),
              TransferSameAccountDenied);
}

TEST_F(TransferServiceTest, TheOldCodeStaysValidIfTheNewPasswordIsRefused)
{
    const std::string code = IssueCode();
    const std::pair<std::string, ApiStatusCode> cases[] = {{"1234567", StringLengthNotCorrect},
                                                           {"12345678901234567", StringLengthNotCorrect},
                                                           {"pass word", StringNGWordIncluded},
                                                           {"密碼密碼", StringNGWordIncluded}};
    for (const auto& [password, status] : cases)
        EXPECT_EQ(_owner.StatusOf(Transfers::CreateTransferCodeAsync, password, TransferType::Code), status);
    EXPECT_EQ(Try(code, Password), Accepted);
}

TEST_F(TransferServiceTest, TooManyWrongPasswordsLockTheCodeTemporarily)
{
    const std::string code = IssueCode();
    for (int guess = 0; guess < TransferCodes::AllowedFailures; ++guess)
        EXPECT_EQ(Try(code, "guess0000"), TransferCodeNotFound);
    Pass(TransferCodes::RestTime() - TimeSpan::FromSeconds(1));
    EXPECT_EQ(Try(code, Password), LimitExceed);
    Pass(TimeSpan::FromSeconds(1));
    EXPECT_EQ(Try(code, Password), Accepted);
}

TEST_F(TransferServiceTest, ATransferKeyExpiresAndWorksOnOnlyOneDevice)
{
    const std::string code = IssueCode();
    std::string key = KeyFor(code);
    EXPECT_EQ(NewDevice().StatusOf(Transfers::TransferAsync, key), TransferTransactionFailed);
    EXPECT_EQ(NewDevice().StatusOf(Transfers::GetTransferUserInfoByTokenAsync, key, std::nullopt),
              TransferTokenNotFound);
    EXPECT_EQ(_newPhone.StatusOf(Transfers::ContinueRegisterTransferAsync, key), TransferTransactionFailed);

    Pass(PendingTransfers::Lifetime());
    EXPECT_EQ(_newPhone.StatusOf(Transfers::TransferAsync, key), TransferTransactionFailed);

    key = KeyFor(code);
    IssueCode();
    EXPECT_EQ(_newPhone.StatusOf(Transfers::TransferAsync, key), TransferTransactionFailed);
}

TEST_F(TransferServiceTest, EqualPasswordsAreStoredDifferently)
{
    IssueCode();
    NewPlayer().Call(Transfers::CreateTransferCodeAsync, Password, TransferType::Code);
    EXPECT_EQ(_server.Store().Find<int>("SELECT count(DISTINCT password_hash) FROM transfer_codes"), 2);
}

TEST_F(TransferServiceTest, ALinkedAccountIsFoundUntilItIsUnlinked)
{
    EXPECT_EQ(Link(_owner, "nobody").StatusCode, 402);
    EXPECT_EQ(LinkOf(_owner), "");
    EXPECT_TRUE(Link(_owner, "A").IsRegister());
    EXPECT_EQ(LinkOf(_owner), "resident_a");

    EXPECT_EQ(FindAccount("B").StatusCode, 402);
    const std::string key = std::get<0>(FindAccount("A").SNSTransferData);
    EXPECT_EQ(_newPhone.Call(Transfers::GetTransferUserInfoByTokenAsync, key, std::nullopt).Name, "江茉");
    EXPECT_EQ(_newPhone.StatusOf(Transfers::GetTransferUserInfoByTokenAsync, key, _login.UserToken),
              TransferSameAccountDenied);

    _owner.Call(Transfers::DeregisterTransferAsync, TransferType::Twitter);
    EXPECT_EQ(_newPhone.StatusOf(Transfers::TransferAsync, key), TransferTransactionFailed);
    EXPECT_EQ(FindAccount("A").StatusCode, 402);
    EXPECT_EQ(_owner.StatusOf(Transfers::DeregisterTransferAsync, TransferType::Twitter), TransferUserNotFound);
}

TEST_F(TransferServiceTest, MovingAnOutsideAccountToAnotherPlayerNeedsConfirmation)
{
    Link(_owner, "A");
    TestDevice other = NewPlayer();
    const TransferUserInfo holder = Link(other, "A").RegisterOverwriteUserInfo.value();
    EXPECT_EQ(holder.Name, "江茉");
    EXPECT_EQ(LinkOf(other), "");
    EXPECT_EQ(other.StatusOf(Transfers::TransferAsync, holder.TransactionKey), TransferTransactionFailed);

    other.Call(Transfers::ContinueRegisterTransferAsync, holder.TransactionKey);
    EXPECT_EQ(LinkOf(other), "resident_a");
    EXPECT_EQ(LinkOf(_owner), "");
}

TEST_F(TransferServiceTest, ASignInPageWorksOnlyOnce)
{
    const std::string address = _owner.Call(Transfers::GetRegisterRequestUrlAsync, TransferType::Apple);
    EXPECT_THAT(Visit(address, "<b>"), testing::AllOf(HasSubstr("as=A"), Not(HasSubstr("<b>"))));
    EXPECT_THAT(Visit(address, "A"), HasSubstr("sns="));
    EXPECT_THAT(Visit(address, "B"), Not(HasSubstr("sns=")));
    EXPECT_THAT(Visit("key=<b>", ""), Not(HasSubstr("<b>")));
}

TEST_F(TransferServiceTest, TheOldDeviceCannotLinkAnAccountAfterATransfer)
{
    const std::string code = IssueCode();
    const std::string address = _owner.Call(Transfers::GetRegisterRequestUrlAsync, TransferType::Twitter);
    _newPhone.Call(Transfers::TransferAsync, KeyFor(code));
    Visit(address, "A");
    EXPECT_EQ(FindAccount("A").StatusCode, 402);
}

TEST_F(TransferServiceTest, TheServerRequiresTheSignInPageInsteadOfAnIdentityToken)
{
    const auto request = _newPhone.Call(Transfers::CreateAppleTransferRequestAsync);
    EXPECT_TRUE(request.DisableAppleFramework);
    EXPECT_EQ(_newPhone.StatusOf(Transfers::GetTransferUserInfoByAppleAuthServiceAsync, request.Nonce, "resident_a",
                                 std::nullopt),
              TransferAuthorizeFailed);
}

} // namespace
} // namespace Server
