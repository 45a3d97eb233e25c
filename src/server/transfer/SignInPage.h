#pragma once

#include "shared/services/TransferRecords.h"

namespace Server {

class Call;

// Stands in for the sign-in pages of the outside services. It knows two people and asks them for no password, so it is
// only safe on a server that no other machine can reach. The page returns the result to the game by a link that opens
// the game.
namespace SignInPage {

// Returns the address at which the calling device can sign in once. If `userToLink` is given, signing in links the
// outside account to this user. Otherwise, the device can then take over the game account that is already linked.
std::string NewAddress(Call& call, Shared::Services::TransferType type, std::optional<std::int64_t> userToLink);

} // namespace SignInPage

} // namespace Server
