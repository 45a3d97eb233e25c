#pragma once

#include "core/Enum.h"

// The ids of the values in the table CommonValueMaster. The texts in DescribeEnum() explain the values to people who
// edit the table; the game does not show these texts. The program does not use all of the values. Comments in the table
// mark the unused ones.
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
