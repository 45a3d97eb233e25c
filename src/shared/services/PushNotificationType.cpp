#include "shared/services/PushNotificationType.h"

const EnumTable& DescribeEnum(PushNotificationType)
{
    using enum PushNotificationType;
    static const EnumTable table{
        {Midnight, "Midnight", "深夜通知"},
        {Liked, "Liked", "獲得「讚」"},
        {GuestBookPost, "GuestBookPost", "遊玩留言本留言"},
        {FriendRequest, "FriendRequest", "好友申請接收"},
        {MusicPresent, "MusicPresent", "樂曲收取"},
    };
    return table;
}
