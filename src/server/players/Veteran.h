#pragma once

namespace Server {

class Call;

// Makes the caller a player of long standing, so that every screen has something to show. First gives what
// content/server/Veteran.json lists, and then what the features add with Routes::ForVeterans. Does nothing when the
// caller is a veteran already.
void MakeVeteran(Call& call);

} // namespace Server
