#include "engine/canvas/Canvas.h"
#include "engine/layout/Layouts.h"
#include "engine/widgets/Toggle.h"
#include "features/gacha/draw/reveal/GachaAnimationUnitFlavorAnimation.h"
#include "features/story/select/StorySelectUnitButtonView.h"
#include "master/characters/CharacterMaster.h"
#include "net/testing/LoggedInTest.h"
#include "ui/views/UnitLogo.h"

namespace {

// Many layouts contain a list with one entry for each band. When a band is added to the game, this test shows which of
// these lists still lack an entry for it.
class EveryBandTest : public LoggedInTest {
protected:
    EveryBandTest()
    {
        _shelf->Add<Canvas>();
        for (const UnitMaster* unit : UnitMaster::GetList())
            _last = std::max(_last, unit->ImageIndex());
    }

    template <class List> void ExpectPlaces(const char* layout, const char* name, int first = 0)
    {
        const Ref<Node> root = Instantiate(Layouts::Load(layout), _shelf);
        int lists = 0;
        for (const Ref<Component>& component : root->FindAll<Component>(WithInactive)) {
            if (const auto* list = dynamic_cast<const List*>(component->FindField(name))) {
                ++lists;
                EXPECT_GT(first + std::ssize(EntriesOf(*list)), _last)
                    << layout << ".xml, or its style in the theme, has no entry for the last band in " << name;
            }
        }
        EXPECT_GT(lists, 0) << layout << ".xml has no " << name;
        root->Destroy();
    }

private:
    template <class T> static const auto& EntriesOf(const Setting<T>& list) { return *list; }
    template <class T> static const auto& EntriesOf(const WiredList<T>& list) { return list; }

    const Ref<Node> _shelf = Node::NewInactive();
    int _last = 0;
};

TEST_F(EveryBandTest, HasAnEntryInEveryListOfBands)
{
    using Pictures = Setting<std::vector<std::shared_ptr<Picture>>>;
    for (const char* layout : {"UnitLogo", "ClubItemTargetIcon", "CardIcon", "NewMemberCardPerformance"})
        ExpectPlaces<Pictures>(layout, "_unitLogoSprites");
    ExpectPlaces<Pictures>("NewMemberCardPerformance", "_unitBackgroundSprites");
    for (const char* lights : {"_weakColors", "_strongColors", "_subColors"})
        ExpectPlaces<Setting<std::vector<Color>>>("AudienceManager", lights);
    ExpectPlaces<Wired<GachaAnimationUnitFlavorAnimation[]>>("GachaAnimation", "_flavorAnimations");
    ExpectPlaces<Wired<Node[]>>("EventSlotMachine", "_signs");
    ExpectPlaces<Wired<Toggle[]>>("CharacterSelect", "_unitToggles");
    ExpectPlaces<Wired<StorySelectUnitButtonView[]>>("StorySelect", "_unitButtonViews", 1);
    ExpectPlaces<Wired<UnitLogo[]>>("LiveResultExp", "_unitLogos");
    for (const char* popup : {"Popup/Content/DeckRecommendPopup", "Popup/Content/ClubCustomizeRecommendPopUp"})
        ExpectPlaces<Wired<Toggle[]>>(popup, "_unitToggles");
}

} // namespace
