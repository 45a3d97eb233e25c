#pragma once

#include "core/Enum.h"

// The push messages that a player can switch off.
enum class PushNotificationType { Midnight, Liked, GuestBookPost, FriendRequest, MusicPresent };
const EnumTable& DescribeEnum(PushNotificationType);
