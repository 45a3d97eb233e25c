#pragma once

#include <string>
#include <vector>

// All that a player can get to see, by name and in the order of the alphabet.
namespace Catalogue {

// As `--scene` takes them.
std::vector<std::string> Screens();
// Dialogs and full-screen pages.
std::vector<std::string> Popups();
// Of the one in that frame.
std::string NameOfPopup(const Node& frame);

} // namespace Catalogue
