#pragma once

#include "engine/scene/Node.h"
#include "engine/streams/Stream.h"

class Tab;

// The two tabs that both transfer popups have.
namespace TransferTabs {

enum class TabType { SNS, InputCode };

// For developers. Without it the bar is hidden, and players only ever see the code's tab.
inline bool OffersSignIn = false;

// Builds the bar and selects the code's tab. A subscriber hears of that at once, and then of every change.
Stream<TabType> SetUp(Ref<Tab> tab, std::string codeTabText, std::vector<Ref<Node>> contents);

} // namespace TransferTabs
