#pragma once

#include <string>
#include <vector>

// The names of all screens and popups that a player can get to see, in alphabetical order.
namespace Catalogue {

// The names of all screens, as `./play --scenes` prints them.
std::vector<std::string> Screens();
// The names of all popups: dialogs, and popups that fill the screen.
std::vector<std::string> Popups();
// `frame` is the window around a popup. Returns the name of the popup in it, or an empty text when there is none.
std::string NameOfPopup(const Node& frame);

} // namespace Catalogue
