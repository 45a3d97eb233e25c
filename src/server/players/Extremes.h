#pragma once

namespace Server {

class Call;

// Makes the names and texts of the caller and of all residents as long as players may type them, and their numbers as
// large as they can get. This shows which screens have too little room for them.
void SetLargestValues(Call& call);

} // namespace Server
