#pragma once

#include "core/Enum.h"

// The numbers in the table CommonValueMaster. Their display texts are only for people who edit the table. Comments in
// the table tell which numbers the program does not use.
enum class CommonValueType {
    LiveSECount = 101,
    LiveNoteDesignCount = 102,
    LiveTapEffectCount = 103,
    LiveSliderLineCount = 104,
    LiveSliderArrowCount = 105,
    LiveContinueDiamondAmount = 106,
    LiveBoostMultiplier = 107,
    GameLogicHours = 201,
    LikeEachTakeCount = 301,
    DJBoothGuestBookLatestListCount = 302,
    FriendRequestMaxCount = 303,
    PresentReceivedDayCount = 304,
    FavoriteStampMaxCount = 305,
    HonorMaxCount = 306,
    DJBoothSetlistMaxCount = 307,
    DJBoothGuestBookSetlistCount = 308,
    DJBoothGuestBookHighScoreListCount = 309,
    DJBoothSetlistLivePassMaxCount = 310,
    DJBoothSetlistActiveLivePassMaxCount = 311,
    NicknameMaxLength = 401,
    CommentMaxLength = 402,
    CardDeckNameMaxLength = 403,
    ClubDeckNameMaxLength = 404,
    DJBoothSetlistTitleMaxLength = 405,
    MusicFavoriteDeckNameMaxLength = 406,
    DJBoothCommentMaxLength = 407,
    LiveSEPresetNameMaxLength = 408,
    VoltageMaxAllowCount = 501,
    ConvertedRewardHelpId = 601,
    PrivateRoomCommentMaxLength = 701,
    RaidEventHpMode = 801,
    ClubOrderCharaShadow = 901,
    ClubOrderDJChara = 902,
    ClubOrderDJBooth = 903,
    ClubOrderOtherChara = 904,
};
const EnumTable& DescribeEnum(CommonValueType);

namespace CommonValueTypeExtensions {

// Throws when the table has no row for the type.
int GetValue(CommonValueType type);

} // namespace CommonValueTypeExtensions
