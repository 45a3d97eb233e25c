#pragma once

namespace Server {

class Call;

// Makes the caller a player of long standing, on whom every screen has something to show: first with what
// content/server/Veteran.json says, then with the share of each feature. A second time does nothing.
void MakeVeteran(Call& call);

} // namespace Server
