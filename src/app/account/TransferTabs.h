#pragma once

#include "engine/scene/Node.h"
#include "engine/streams/Stream.h"

class Tab;

// The two tabs of IssueTransferPopup and TransferPopup: one for sign-in services, one for the transfer code.
namespace TransferTabs {

enum class TabType { SNS, InputCode };

// Whether the tab for sign-in services is available. Only developers can switch it on. While it is off, players see the
// content of the code tab without a tab bar.
inline bool OffersSignIn = false;

// Creates the tabs and selects the tab for the code. The stream emits the selected tab, first at the time of the
// subscription, and then after every change.
Stream<TabType> SetUp(Ref<Tab> tab, std::string codeTabText, std::vector<Ref<Node>> contents);

} // namespace TransferTabs
