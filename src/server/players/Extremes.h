#pragma once

namespace Server {

class Call;

// Gives the caller and all residents the longest names and texts that players may type, and numbers that are at least
// as large as players can reach. This shows which screens have too little room for them.
void SetLargestValues(Call& call);

} // namespace Server
