#include "shared/services/ApiStatusCode.h"

namespace Shared::Services {

const EnumTable& DescribeEnum(ApiStatusCode)
{
    using enum ApiStatusCode;
    static const EnumTable table{
        {BadRequest, "BadRequest", "發生數據 error"},
        {ApiAlreadyProcessing, "ApiAlreadyProcessing", "上一個操作還在處理中。\n請稍後再試。"},
        {DataError, "DataError", "發生數據 error"},
        {NeedToGoTitle, "NeedToGoTitle", "必須回到標題畫面。"},
        {Maintenance, "Maintenance", "目前正在維護。"},
        {NeedClientUpdate, "NeedClientUpdate", "必須更新APP。"},
        {TemporaryUnavailable, "TemporaryUnavailable", "目前無法使用。\n請稍後再試。"},
        {ApiNeedsClientUpdate, "ApiNeedsClientUpdate", "必須更新應用程式才能繼續。"},
        {LoginTokenNotFound, "LoginTokenNotFound", "登入失敗。"},
        {UserSessionNotValid, "UserSessionNotValid", "發生數據 error"},
        {UserSessionExpired, "UserSessionExpired", "階段中斷。"},
        {AnotherDeviceLogined, "AnotherDeviceLogined", "階段中斷。"},
        {PurchasePending, "PurchasePending", "保留中的道具購買完成。"},
        {PurchaseNotValid, "PurchaseNotValid", "購買驗證失敗。"},
        {PurchaseAlreadySubscribed, "PurchaseAlreadySubscribed", "目前登入的平台ID的購買\n已被其他用戶使用過。"},
        {PurchaseTypeDifferent, "PurchaseTypeDifferent", "商品的種類不符，無法完成購買。"},
        {PurchaseAlreadyConsumed, "PurchaseAlreadyConsumed", "已經送出。"},
        {PurchaseCancelled, "PurchaseCancelled", "購買已被取消。"},
        {ConditionNotSatisfied, "ConditionNotSatisfied", "還沒有達成條件。"},
        {ValueNotEnough, "ValueNotEnough", "數量不足。"},
        {LimitExceed, "LimitExceed", "已經達到上限。"},
        {TermsNotValid, "TermsNotValid", "現在不是開放期間。"},
        {StockNotEnough, "StockNotEnough", "道具不足。"},
        {MainDeckSettingNotCorrect, "MainDeckSettingNotCorrect", "組合的編成不正確。"},
        {NotDJBoothMedleyLive, "NotDJBoothMedleyLive", "這場LIVE不能寫進遊玩留言本。"},
        {DailyLimitExceed, "DailyLimitExceed", "今天的次數已經用完了。"},
        {RewardLimitExceed, "RewardLimitExceed", "已經沒有位置再收下了。"},
        {UserAccessDisabled, "UserAccessDisabled", "對方沒有開放這項功能。"},
        {PlayerDataNotFound, "PlayerDataNotFound", "無法找到指定的玩家。"},
        {StringLengthNotCorrect, "StringLengthNotCorrect", "輸入的文字長度不正確。"},
        {StringNGWordIncluded, "StringNGWordIncluded", "包含不能使用的文字。"},
        {PresentAlreadyExists, "PresentAlreadyExists", "已經有一份在禮物裡了。"},
        {DateHasChanged, "DateHasChanged", "日期已變更。"},
        {LiveNotEnded, "LiveNotEnded", "上一場LIVE還沒有結束。"},
        {LiveAlreadyEnded, "LiveAlreadyEnded", "這場LIVE已經結束了。"},
        {FriendRequestIsNotRegistered, "FriendRequestIsNotRegistered", "此申請已被取消"},
        {FriendRequestAlreadySent, "FriendRequestAlreadySent", "好友申請已經發送。"},
        {MyFriendRequestSentLimitExceed, "MyFriendRequestSentLimitExceed", "好友數量\n或可申請數量已滿。"},
        {TargetFriendPendingLimitExceed, "TargetFriendPendingLimitExceed", "對方好友數量\n或待確認的數量已滿。"},
        {MyFriendLimitExceed, "MyFriendLimitExceed", "好友數量\n或可申請數量已滿。"},
        {TargetFriendLimitExceed, "TargetFriendLimitExceed", "對方好友數量\n或待確認的數量已滿。"},
        {FriendAlreadyAccepted, "FriendAlreadyAccepted", "好友申請已獲得同意。"},
        {FriendRequestDenied, "FriendRequestDenied", "此為拒絕了好友申請的玩家。"},
        {FriendNotFound, "FriendNotFound", "加入好友失敗。"},
        {SetlistNotCreated, "SetlistNotCreated", "曲目列表尚未生成。"},
        {TransferCodeNotFound, "TransferCodeNotFound", "找不到引繼碼。\n正確的引繼碼・請輸入您的密碼。"},
        {TransferUserNotFound, "TransferUserNotFound", "找不到已連動的帳號。"},
        {TransferTokenNotFound, "TransferTokenNotFound", "引繼失敗。\n請重新執行。"},
        {TransferTransactionFailed, "TransferTransactionFailed",
         "因為已在其他裝置繼承，導致當前引繼失敗。\n請重新執行。"},
        {TransferAuthorizeFailed, "TransferAuthorizeFailed", "平台登入認證失敗。\n請再一次從頭開始進行設定。"},
        {TransferSameAccountDenied, "TransferSameAccountDenied", "對象帳號已經登入完畢。"},
        {PrivateRoomCannotJoin, "PrivateRoomCannotJoin", "無法進入私人房間"},
        {PrivateRoomPasswordIncorrect, "PrivateRoomPasswordIncorrect", "找不到私人房間。"},
        {PrivateRoomCannotOpen, "PrivateRoomCannotOpen", "無法開放。"},
        {PrivateRoomCannotInviteBot, "PrivateRoomCannotInviteBot", "無法邀請NPC。"},
    };
    return table;
}

} // namespace Shared::Services
