#include "debug/gallery/SortFilterDemo.h"

#include "core/Numbers.h"
#include "core/RecordTable.h"
#include "engine/layout/Clone.h"
#include "master/cards/CardMaster.h"
#include "master/characters/CharacterMaster.h"
#include "shared/objects/Card.h"
#include "ui/sorting/CheckBoxPanel.h"
#include "ui/sorting/SortFilterRadioButton.h"
#include "ui/tabs/ToggleExtensions.h"

REGISTER_COMPONENT(GallerySortPopup, QZVPopupContentBase);

std::vector<int> GalleryCardsSaveData::ValidIds() const
{
    return CardMaster::Select([](const CardMaster* card) { return card->Id; });
}

const RecordTable<GalleryCardsSaveData>& GalleryCardsSaveData::Describe()
{
    static const RecordTable<GalleryCardsSaveData> table{
        "GalleryCardsSaveData",
        BaseRecord<CheckedIdList>(),
        {"Setting", &GalleryCardsSaveData::Setting},
    };
    return table;
}

std::span<const CardParameterType> GallerySortPopup::SortTypes()
{
    using enum CardParameterType;
    static constexpr std::array types{CharacterId, Rarity, Param0, Param1, Param2};
    return types;
}

std::vector<std::vector<FilterItem<const CardMaster*>>> GallerySortPopup::Filters()
{
    using Card = const CardMaster*;
    std::vector<FilterItem<Card>> rarities{{CommonTextType::All, [](Card) { return true; }}};
    std::vector<FilterItem<Card>> units = rarities;
    std::vector<FilterItem<Card>> attributes = rarities;
    for (const RarityMaster* rarity : RarityMaster::GetList())
        rarities.emplace_back(std::to_string(rarity->Id), [rarity](Card card) { return card->Rarity() == rarity; });
    for (const UnitMaster* unit : UnitMaster::GetList())
        units.emplace_back(unit->Name, [unit](Card card) { return card->Character()->Unit() == unit; });
    for (const AttributeMaster* attribute : AttributeMaster::GetList())
        attributes.emplace_back(attribute->Name, [attribute](Card card) { return card->Attribute() == attribute; });
    return {rarities, units, attributes};
}

Task<> GallerySortPopup::EditAsync(SortFilterSetting setting, std::function<void(SortFilterSetting)> onEdit)
{
    std::vector<Ref<Toggle>> sortToggles;
    for (const CardParameterType type : SortTypes()) {
        const Ref<SortFilterRadioButton> button = Clone<SortFilterRadioButton>(_sortButton);
        button->SetText(EnumText(type));
        button->ShowParameterIcon(EnumName(type));
        sortToggles.push_back(button->GetToggle());
    }
    Destroy(_sortButton);
    ToggleExtensions::ResetToggles(sortToggles, setting.SortType());

    const auto tell = [this, sortToggles, onEdit, direction = setting.SortDirection()] {
        std::vector<std::set<int>> chosen;
        for (const Ref<CheckBoxPanel>& panel : _panels)
            chosen.push_back(panel->GetOnValues());
        onEdit({ToggleExtensions::GetOnIndex(sortToggles), direction, std::move(chosen)});
    };
    ToggleExtensions::OnSelectChanged(sortToggles).Skip(1).Subscribe(this, tell);

    const auto filters = Filters();
    for (int group = 0; group < _panels.Count(); ++group) {
        const std::set<int> chosen = At(setting.FilterValues(), group);
        _panels[group]->Show(static_cast<CardFilterType>(group), filters.at(group), true);
        _panels[group]->SetValue(chosen.empty() ? std::set{0} : chosen);
        _panels[group]->OnValueChanged().Subscribe(this, tell);
    }

    SetTitle(CommonTextType::MemberSortFilter);
    co_await AddCloseButtonAsync("關閉");
    co_await ShowAsync();
}
