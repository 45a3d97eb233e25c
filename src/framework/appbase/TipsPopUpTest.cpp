#include "framework/appbase/TipsPopUp.h"

#include "assets/testing/LocalResources.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/Image.h"
#include "engine/graphics/Texture.h"
#include "framework/appbase/TipsSaveData.h"
#include "framework/popup/testing/PopupTest.h"
#include "ui/tips/TipsCarousel.h"

namespace {

constexpr const char* Series = "ondemand/tips/Sample_{0:00}.jpg";

class TipsPopUpTest : public PopupTest {
protected:
    // Checks that this page is in the middle of the screen. The picture of page N is N + 1 pixels wide.
    static void ExpectPage(int page)
    {
        StepSeconds(1);
        const auto images = Named("TipsPopUp")->FindAll<Image>();
        const auto inTheMiddle = std::ranges::find_if(images, [](Ref<Image> image) {
            return image->GetRect()->ContainsScreenPoint({960, 560}) && image->GetPicture();
        });
        ASSERT_NE(inTheMiddle, images.end());
        EXPECT_EQ((*inTheMiddle)->GetPicture()->GetTexture()->Width(), page + 1);
    }

    LocalResources resources{{{Format(Series, 0), LocalResources::Png(1, 1)},
                              {Format(Series, 1), LocalResources::Png(2, 1)},
                              {Format(Series, 2), LocalResources::Png(3, 1)},
                              {Format(Series, 4), LocalResources::Png(5, 1)},
                              {"ondemand/tips/Late_01.jpg", LocalResources::Png(1, 1)}}};
};

TEST_F(TipsPopUpTest, PagesAfterTheFirstMissingPictureAreIgnored)
{
    const std::pair<const char*, std::size_t> cases[] = {
        {Series, 3}, {"ondemand/tips/Late_{0:00}.jpg", 0}, {"ondemand/tips/Late_01.jpg", 1}};
    for (const auto& [basePath, count] : cases) {
        const Task<> tips = TipsPopUp::ShowAsync("說明", basePath, false, [&](std::vector<std::string>& paths) {
            EXPECT_EQ(paths.size(), count) << basePath;
            paths.clear();
        });
        EXPECT_TRUE(tips.IsDone());
    }
}

TEST_F(TipsPopUpTest, ForcedTipsCanBeClosedAfterTheLastPage)
{
    const Task<> tips = TipsPopUp::ShowAsync(CommonTextType::Help, Series, true);
    ExpectPage(0);
    EXPECT_FALSE(Named("previous"));
    Press("next");
    ExpectPage(1);
    PressBackKey();
    Settle();
    EXPECT_TRUE(tips.IsRunning());

    Drag({1400, 560}, {-900, 0});
    ExpectPage(2);
    EXPECT_FALSE(Named("next"));
    PressKey(Key::Left);
    ExpectPage(1);
    PressBackKey();
    Await(tips);
}

TEST_F(TipsPopUpTest, ForcedTipsWithOnePageCanBeClosed)
{
    const Task<> tips = TipsPopUp::ShowAsync("說明", Series, true, [](auto& paths) { paths.resize(1); });
    Press("關閉");
    Await(tips);
}

using TipsSaveDataTest = EngineTest;

TEST_F(TipsSaveDataTest, ADamagedRecordOfShownTipsIsReplacedAtTheNextSave)
{
    Preferences::Set("VGlwc1NhdmVEYXRh", "damaged");
    EXPECT_FALSE(TipsSaveData::Instance().IsDisplayed("Home"));

    TipsSaveData::Instance().SetDisplayed("Home");
    Preferences::Reload();
    EXPECT_TRUE(TipsSaveData::Load().IsDisplayed("Home"));
    EXPECT_FALSE(TipsSaveData::Load().IsDisplayed("Menu"));
}

} // namespace
