#pragma once

#include "shared/services/TransferRecords.h"

namespace Server {

class Call;

// Stands in for the sign-in pages of the outside services. It knows two people and asks them for no password, which
// will do for a server that only this machine can reach. The result goes back to the game in a link.
namespace SignInPage {

// The address for one sign-in of the calling device: to link that user or, without one, to take an account over.
std::string NewAddress(Call& call, Shared::Services::TransferType type, std::optional<std::int64_t> userToLink);

} // namespace SignInPage

} // namespace Server
