#include "features/voltage/VoltageCautionPopup.h"

#include "framework/popup/testing/PopupTest.h"
#include "master/events/EventMaster.h"
#include "master/testing/FillTable.h"
#include "shared/testing/SampleWorld.h"

namespace {

using VoltageCautionPopupTest = PopupTest;

TEST_F(VoltageCautionPopupTest, TheWarningCanBeHiddenUntilTheNextEvent)
{
    const auto answer = [](std::initializer_list<const char*> presses) {
        const Task<bool> question = VoltageCautionPopup::ConfirmVoltageConsumeAsync();
        for (const char* button : presses)
            Press(button);
        return Await(question);
    };
    SampleWorld::StopClock();
    FillTable<EventMaster>({SampleWorld::Ended(EventMaster{.Id = 1})});
    EXPECT_TRUE(answer({}));

    FillTable<EventMaster>({SampleWorld::Running(EventMaster{.Id = 2})});
    EXPECT_TRUE(answer({"是"}));
    EXPECT_FALSE(answer({"本次活動期間不再顯示", "否"}));
    EXPECT_TRUE(answer({}));

    FillTable<EventMaster>({SampleWorld::Running(EventMaster{.Id = 3})});
    EXPECT_FALSE(answer({"否"}));
}

} // namespace
