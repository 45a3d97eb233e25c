#pragma once

namespace Server {

class Call;

// Gives the caller and all residents the longest names and texts that players may type, and the largest numbers that
// players can reach. This shows which screens have too little room for them.
void SetLargestValues(Call& call);

} // namespace Server
