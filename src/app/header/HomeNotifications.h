#pragma once

#include "core/OrderedMap.h"

#include <memory>

namespace Shared::Services {
enum class HomeNotificationType;
}

// The counts for the badges. Home hands the same object to the status header and to the menu button, so that each
// sees what the other changes. Null counts as empty.
using HomeNotifications = std::shared_ptr<OrderedMap<Shared::Services::HomeNotificationType, int>>;

// 0 for a type that is absent.
int CountOf(const HomeNotifications& notifications, Shared::Services::HomeNotificationType type);
