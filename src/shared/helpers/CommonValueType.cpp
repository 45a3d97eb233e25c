#include "shared/helpers/CommonValueType.h"

#include "master/system/CommonTextMasters.h"

const EnumTable& DescribeEnum(CommonValueType)
{
    using enum CommonValueType;
    static const EnumTable table{
        {LiveSECount, "LiveSECount", "LIVE SE TYPE數"},
        {LiveNoteDesignCount, "LiveNoteDesignCount", "LIVE筆記設計TYPE數"},
        {LiveTapEffectCount, "LiveTapEffectCount", "LIVE點擊特效TYPE數"},
        {LiveSliderLineCount, "LiveSliderLineCount", "LIVE滑軌TYPE數"},
        {LiveSliderArrowCount, "LiveSliderArrowCount", "LIVE滑動箭頭TYPE數"},
        {LiveContinueDiamondAmount, "LiveContinueDiamondAmount", "LIVE Continue時的消耗鑽石數"},
        {LiveBoostMultiplier, "LiveBoostMultiplier", "LIVE Boost報酬倍率"},
        {GameLogicHours, "GameLogicHours", "不違反遊戲邏輯「今天」的日期變更時間"},
        {LikeEachTakeCount, "LikeEachTakeCount", "給我按讚的帳號"},
        {DJBoothGuestBookLatestListCount, "DJBoothGuestBookLatestListCount", "DJ台遊玩留言本的最新內容取得數"},
        {FriendRequestMaxCount, "FriendRequestMaxCount", "好友申請最大數量"},
        {PresentReceivedDayCount, "PresentReceivedDayCount", "已收取的禮物一覧的表示期間"},
        {FavoriteStampMaxCount, "FavoriteStampMaxCount", "最愛的貼圖最大數量"},
        {HonorMaxCount, "HonorMaxCount", "可設定的最大稱號數量"},
        {DJBoothSetlistMaxCount, "DJBoothSetlistMaxCount", "DJ台的設定可能曲目列表數"},
        {DJBoothGuestBookSetlistCount, "DJBoothGuestBookSetlistCount", "DJ台的遊玩留言本最高分曲目列表的取得數"},
        {DJBoothGuestBookHighScoreListCount, "DJBoothGuestBookHighScoreListCount", "DJ台遊玩留言本最高分內容的取得數"},
        {DJBoothSetlistLivePassMaxCount, "DJBoothSetlistLivePassMaxCount", "LIVE PASS用、最大曲目列表數"},
        {DJBoothSetlistActiveLivePassMaxCount, "DJBoothSetlistActiveLivePassMaxCount",
         "LIVE PASS用、複數曲目列表公開的最大數"},
        {NicknameMaxLength, "NicknameMaxLength", "Player名稱最大字數"},
        {CommentMaxLength, "CommentMaxLength", "Player說明最大字數"},
        {CardDeckNameMaxLength, "CardDeckNameMaxLength", "卡片Deck名最大字數"},
        {ClubDeckNameMaxLength, "ClubDeckNameMaxLength", "CLUB Deck名最大字數"},
        {DJBoothSetlistTitleMaxLength, "DJBoothSetlistTitleMaxLength", "DJ台曲目列表標題最大文字數"},
        {MusicFavoriteDeckNameMaxLength, "MusicFavoriteDeckNameMaxLength", "最愛的樂曲Deck名最大字數"},
        {DJBoothCommentMaxLength, "DJBoothCommentMaxLength", "DJ台留言最大文字數"},
        {LiveSEPresetNameMaxLength, "LiveSEPresetNameMaxLength", "LIVE SE 預設標題最大字數"},
        {VoltageMaxAllowCount, "VoltageMaxAllowCount", "電力最大回復可能"},
        {ConvertedRewardHelpId, "ConvertedRewardHelpId", "有關報酬變換的help ID"},
        {PrivateRoomCommentMaxLength, "PrivateRoomCommentMaxLength", "私人房間說明最大字數"},
        {RaidEventHpMode, "RaidEventHpMode", "RaidBoss的HP增減模式 0中減少 1即增加"},
        {ClubOrderCharaShadow, "ClubOrderCharaShadow", "俱樂部的顯示順序：角色的影子"},
        {ClubOrderDJChara, "ClubOrderDJChara", "俱樂部表示順序：DJ角色"},
        {ClubOrderDJBooth, "ClubOrderDJBooth", "俱樂部表示順序：DJ台"},
        {ClubOrderOtherChara, "ClubOrderOtherChara", "俱樂部表示順序：DJ以外的角色"},
    };
    return table;
}

int CommonValueTypeExtensions::GetValue(CommonValueType type)
{
    return CommonValueMaster::Get(type)->Value;
}
