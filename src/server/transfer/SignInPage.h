#pragma once

#include "shared/services/TransferRecords.h"

namespace Server {

class Call;

// Stands in for the sign-in pages of the outside services. It knows two people and asks them for no password, so it is
// only safe on a server that no other machine can reach. The page returns the result to the game by a link that opens
// the game.
namespace SignInPage {

// Returns the address of a page on which the calling device can sign in once with an outside account. With
// `userToLink`, the sign-in links the outside account to that user. If the account is already linked to another user,
// the player is asked first. Without `userToLink`, the device can take over the game account that is linked to the
// outside account.
std::string NewAddress(Call& call, Shared::Services::TransferType type, std::optional<std::int64_t> userToLink);

} // namespace SignInPage

} // namespace Server
