#pragma once

#include "engine/scene/Node.h"
#include "engine/streams/Stream.h"

class Tab;

// The two tabs of IssueTransferPopup and TransferPopup: one for sign-in services, one for the transfer code.
namespace TransferTabs {

enum class TabType { SNS, InputCode };

// Whether the tab for sign-in services can be chosen. Only developers switch this on. Otherwise the tab bar is hidden,
// and players only see the tab for the code.
inline bool OffersSignIn = false;

// Creates the tabs and selects the one for the code. The stream gives each subscriber the selected tab at once, and
// again after every change.
Stream<TabType> SetUp(Ref<Tab> tab, std::string codeTabText, std::vector<Ref<Node>> contents);

} // namespace TransferTabs
