#pragma once

namespace Server {

class Call;

// Makes the names and texts of the caller and of all residents as long as players may type them, and their numbers as
// large as they get. So one sees which screens have no room for them.
void GoToExtremes(Call& call);

} // namespace Server
