#include "framework/plugins/URLScheme.h"

#include "engine/testing/EngineTest.h"
#include "framework/plugins/PluginReceiver.h"

using namespace Orvel::Plugins;
using URLSchemeTest = EngineTest;

TEST_F(URLSchemeTest, AnOpenedLinkIsPassedToItsListeners)
{
    const Task<std::string> opened = URLScheme::OnOpen().Next(Owner::Program());
    const Operation& receiver = *Operation::Find(*PluginReceiver::Object(), "URLSchemeReceiver");
    EXPECT_THROW(receiver.Call(0, "no address: at all"), std::invalid_argument);
    receiver.Call(0, "yeli://scene/Home");
    EXPECT_EQ(opened.Result(), "yeli://scene/Home");
}
