#include "app/account/testing/AccountTest.h"
#include "app/login/LoginSaveData.h"
#include "engine/services/Clipboard.h"
#include "engine/widgets/TextField.h"
#include "framework/popup/PopupRoot.h"
#include "master/system/CommonTextMasters.h"
#include "master/testing/FillTable.h"
#include "shared/helpers/CommonTextType.h"

namespace {

using testing::IsEmpty;

class TransferPopupTest : public AccountTest {
protected:
    // Issues a transfer code for one account, logs in with another account, and opens the title menu. Returns the code.
    std::string CodeOfAnotherAccount()
    {
        LogInAsNew("<size=9>茉");
        OpenPopup("IssueTransferPopup");
        const std::string code = IssueCode();
        PopupRoot::DestroyAllPopups();
        LogInAsNew("駱可");
        _ownToken = LoginSaveData::Instance().Token();
        OpenPopup("TitleMenuPopup");
        return code;
    }

    bool HasKeptItsAccount() const { return LoginSaveData::Load().Token() == _ownToken; }

    std::string _ownToken;
};

TEST_F(TransferPopupTest, ConfirmingNeedsACompleteCodeAndPassword)
{
    OpenPopup("TitleMenuPopup");
    Press("資料繼承");
    WaitFor("請輸入在舊手機");
    EXPECT_FALSE(CanPress("決定"));
    EXPECT_FALSE(Shows("平台引繼"));

    const std::tuple<std::string, std::string, bool> cases[] = {{"ABCDEFGH23456789", "12345678", true},
                                                                {"ABCDEFGH2345678", "12345678", false},
                                                                {"ABCDEFGH23456789", "1234567", false},
                                                                {"ABCD-EFGH 2345碼6789XYZ", "12345678", true},
                                                                {"ABCDEFGH23456789", "1234567!", false}};
    for (const auto& [code, password, canDecide] : cases) {
        FillIn("code", code);
        FillIn("password", password);
        EXPECT_EQ(CanPress("決定"), canDecide) << code << " " << password;
    }
    Press("取消");
    StepUntil([] { return !Named("code"); });
}

TEST_F(TransferPopupTest, AWrongPasswordCanBeCorrected)
{
    EnterCode(CodeOfAnotherAccount(), "Upstairs100");
    PressAfter("找不到引繼碼。", "OK");
    FillIn("password", Password);
    Press("決定");
    WaitFor("<size=9>茉");
    EXPECT_TRUE(Shows("會被登出"));

    _server.TakeCalls();
    Press("取消");
    StepSeconds(1);
    EXPECT_THAT(_server.TakeCalls(), IsEmpty());
    EXPECT_TRUE(HasKeptItsAccount());
    EXPECT_FALSE(Named("code"));
}

TEST_F(TransferPopupTest, AMasterTableCanReplaceOnlyTheTitleOfTheConfirmation)
{
    const std::string code = CodeOfAnotherAccount();
    const auto reworded = [](CommonTextType type, const char* text) {
        return OverrideCommonTextMaster{.Id = std::to_underlying(type), .Text = text};
    };
    FillTable<OverrideCommonTextMaster>({reworded(CommonTextType::TransferAccount, "搬家"),
                                         reworded(CommonTextType::TransferAccountConfirm, "要搬嗎？"),
                                         reworded(CommonTextType::DoTransfer, "搬")});
    EnterCode(code, Password);
    WaitFor("搬家");
    EXPECT_TRUE(Shows("以下的遊戲數據將被繼承。"));
    EXPECT_TRUE(CanPress("開始引繼"));
}

TEST_F(TransferPopupTest, ARefusedTransferShowsTheReason)
{
    EnterCode(CodeOfAnotherAccount(), Password);
    _server.Command("fail TransferAsync 404");
    Press("開始引繼");
    PressAfter("等了太久", "OK");
    EXPECT_FALSE(Shows("資料繼承確認"));
    EXPECT_TRUE(HasKeptItsAccount());
}

TEST_F(TransferPopupTest, ATransferDeletesTheOldPlayerIdFromTheDevice)
{
    EnterCode(CodeOfAnotherAccount(), Password);
    EXPECT_NE(LoginSaveData::Load().PlayerId(), "");
    Press("開始引繼");
    WaitFor("重新啟動應用程式");
    EXPECT_EQ(LoginSaveData::Load().PlayerId(), "");
}

TEST_F(TransferPopupTest, ThePlayersOwnCodeIsRefusedWithAMessage)
{
    LogInAsNew("江茉");
    OpenPopup("IssueTransferPopup");
    const std::string code = IssueCode();
    PopupRoot::DestroyAllPopups();

    OpenPopup("TitleMenuPopup");
    EnterCode(code, Password);
    PressAfter("對象帳號已經登入完畢", "OK");
    EXPECT_EQ(Named("code")->Get<TextField>()->Text(), code);
}

TEST_F(TransferPopupTest, ThePlayerCanCopyATransferCodeAndRequestANewOne)
{
    LogInAsNew("江茉");
    OpenPopup("IssueTransferPopup");
    FillIn("password", "1234567");
    EXPECT_FALSE(CanPress("決定"));

    const std::string code = IssueCode();
    Press("複製");
    PressAfter("已複製", "OK");
    EXPECT_EQ(Clipboard::Get().Text(), "引繼碼 " + code + "\n密碼: " + Password);
    Press("OK");
    WaitFor("已經發行了引繼碼");

    _server.TakeCalls();
    Press("再發行");
    EXPECT_THAT(_server.TakeCalls(), IsEmpty());
    EXPECT_FALSE(CanPress("決定"));
    EXPECT_NE(IssueCode(), code);
}

TEST_F(TransferPopupTest, AFailureToIssueACodeIsExplained)
{
    LogInAsNew("江茉");
    OpenPopup("IssueTransferPopup");
    FillIn("password", Password);
    _server.Command("fail CreateTransferCodeAsync 125");
    Press("決定");
    PressAfter("道具不足。", "OK");
    ExpectError("125");
}

TEST_F(TransferPopupTest, TheTransferCodePopupClosesIfItCannotLoad)
{
    LogInAsNew("江茉");
    _server.Command("fail GetTransferStatusAsync 124");
    OpenPopup("IssueTransferPopup");
    Press("OK"); // closes the error message
    ExpectError("124");
    EXPECT_FALSE(Named("IssueTransferPopup"));
}

} // namespace
