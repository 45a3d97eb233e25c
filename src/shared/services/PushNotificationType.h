#pragma once

#include "core/Enum.h"

// The push messages that a player can switch off. Midnight stands for all messages at night.
enum class PushNotificationType { Midnight, Liked, GuestBookPost, FriendRequest, MusicPresent };
const EnumTable& DescribeEnum(PushNotificationType);
