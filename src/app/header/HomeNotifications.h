#pragma once

#include "core/OrderedMap.h"

#include <memory>

namespace Shared::Services {
enum class HomeNotificationType;
}

// The numbers for the badges, by type. The home screen gives the same object to the status header and to the menu
// button, so that each sees the changes that the other makes. Null counts as empty.
using HomeNotifications = std::shared_ptr<OrderedMap<Shared::Services::HomeNotificationType, int>>;

// Returns 0 if there is no number of this type.
int CountOf(const HomeNotifications& notifications, Shared::Services::HomeNotificationType type);
