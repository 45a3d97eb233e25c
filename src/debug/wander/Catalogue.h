#pragma once

#include <string>
#include <vector>

// The names of all screens and popups that a player can get to see, in alphabetical order.
namespace Catalogue {

// The names that `./play --scenes` prints.
std::vector<std::string> Screens();
// The names of all popups: dialogs, and popups that fill the screen.
std::vector<std::string> Popups();
// The name of the popup in this frame; empty when there is none.
std::string NameOfPopup(const Node& frame);

} // namespace Catalogue
