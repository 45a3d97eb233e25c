#include "ui/sorting/SortFilterModel.h"

#include "engine/testing/EngineTest.h"
#include "ui/sorting/FilterTypes.h"

namespace {

using enum SortDirection;
using Chosen = std::vector<std::set<int>>;

struct CountedSaveData : ISortFilterSaveData {
    void Save() const override { ++saveCount; }
    mutable int saveCount = 0;
};

// A list of numbers. It can be sorted by the tens digit or by the whole number. One group of filters separates even and
// odd numbers, the other small and large ones.
class NumberListModel : public SortFilterModel<int> {
public:
    explicit NumberListModel(std::shared_ptr<CountedSaveData> saveData, std::set<int> groupsWithoutAll = {})
    {
        const auto sorts = SortItem<int>::CreateItems<CharacterAlbumCardFilterType>([](auto type) {
            return [type](int number) { return type == CharacterAlbumCardFilterType::Lock ? number / 10 : number; };
        });
        const FilterGroup parity{{"even", [](int number) { return number % 2 == 0; }},
                                 {"odd", [](int number) { return number % 2 == 1; }}};
        const FilterGroup size{{"small", [](int number) { return number < 20; }},
                               {"large", [](int number) { return number >= 20; }}};
        Initialize({12, 21, 11, 20}, std::move(saveData), sorts, {parity, size}, std::move(groupsWithoutAll));
    }
};

class SortFilterModelTest : public EngineTest {
protected:
    std::shared_ptr<CountedSaveData> saveData = std::make_shared<CountedSaveData>();
};

TEST_F(SortFilterModelTest, StoredSettingsSortAndFilterTheList)
{
    const struct {
        const char* what;
        SortFilterSetting stored;
        std::vector<int> expected;
        bool isNarrowed;
    } cases[] = {
        {"ties keep their order", {0, Ascending, {{0}, {0}}}, {12, 11, 21, 20}, false},
        {"also descending", {0, Descending, {{0}, {0}}}, {21, 20, 12, 11}, false},
        {"either within a group", {1, Ascending, {{1, 2}, {0, 2}}}, {11, 12, 20, 21}, true},
        {"both across groups", {1, Ascending, {{1}, {2}}}, {20}, true},
        {"nothing chosen", {1, Ascending, {{}, {0}}}, {}, true},
        {"too few groups", {1, Descending, {{2}}}, {21, 11}, true},
        {"too many groups", {1, Ascending, {{0}, {0}, {1}}}, {11, 12, 20, 21}, false},
        {"an unknown sort, no filters", {7, Ascending, {}}, {12, 11, 21, 20}, false},
        {"unknown filters", {1, Ascending, {{9}, {-1, 1, 9}}}, {11, 12}, true},
    };
    for (const auto& [what, stored, expected, isNarrowed] : cases) {
        saveData->SortFilter = stored;
        const NumberListModel model(saveData);
        EXPECT_EQ(model.CurrentFilteredData(), expected) << what;
        EXPECT_EQ(model.IsFilterEnable(), isNarrowed) << what;
    }
    EXPECT_EQ(saveData->saveCount, 0);
}

TEST_F(SortFilterModelTest, EveryChangeIsSavedBeforeListenersAreNotified)
{
    NumberListModel model(saveData);
    EXPECT_EQ(model.CurrentSetting().SortDirection(), Descending);
    std::vector<int> savesWhenTold;
    model.OnUpdateSetting().Subscribe(Owner::Program(), [&] { savesWhenTold.push_back(saveData->saveCount); });

    model.UpdateSetting({1, Descending, {{2}, {0}}});
    model.ToggleSortDirection();
    EXPECT_EQ(model.CurrentFilteredData(), (std::vector{11, 21}));
    model.ResetAll();
    EXPECT_EQ(model.CurrentSetting().FilterValues(), (Chosen{{0}, {0}}));
    EXPECT_EQ(savesWhenTold, (std::vector{2, 3, 4}));
}

TEST_F(SortFilterModelTest, AFilterGroupWithoutTheChoiceAllStartsWithItsFirstFilter)
{
    NumberListModel model(saveData, {0});
    EXPECT_EQ(model.CurrentFilteredData(), (std::vector{20, 12}));
    model.UpdateSetting({0, Descending, {{1}, {0}}});
    EXPECT_EQ(model.CurrentFilteredData(), (std::vector{21, 11}));
    EXPECT_FALSE(model.IsFilterEnable());
}

} // namespace
