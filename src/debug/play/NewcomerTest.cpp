#include "debug/play/Newcomer.h"

#include "engine/testing/WidgetTest.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/TextField.h"
#include "engine/widgets/Toggle.h"

using NewcomerTest = WidgetTest;

TEST_F(NewcomerTest, CompletesAFormBeforePressingItsButton)
{
    const Ref<Node> form = Show(R"(<Column align="center middle">
          <Button style="primary" next="yes">決定</Button>
          <Toggle style="check" width="400" next="yes">同意</Toggle>
          <TextField style="field" width="400" next="晚風">無名</TextField>
        </Column>)");
    std::optional<std::pair<bool, std::string>> sent;
    form->Find<Button>()->OnClick.Add(form.Get(),
                                      [&] { sent = {form->Find<Toggle>()->IsOn(), form->Find<TextField>()->Text()}; });

    Await(std::make_shared<Newcomer>()->PlayUntilAsync([&] { return sent.has_value(); }));
    EXPECT_EQ(sent, std::pair(true, std::string("晚風")));
}

TEST_F(NewcomerTest, ReportsTheScreensTextWhenStuck)
{
    Show(R"(<Node><Button style="primary" next="yes" interactable="no">水還沒退</Button></Node>)");
    EXPECT_THAT([] { Await(std::make_shared<Newcomer>()->PlayUntilAsync([] { return false; }), 200); },
                testing::ThrowsMessage<std::runtime_error>(testing::HasSubstr("水還沒退")));
}
