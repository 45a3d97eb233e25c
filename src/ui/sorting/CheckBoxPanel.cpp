#include "ui/sorting/CheckBoxPanel.h"

#include "core/Strings.h"
#include "engine/layout/CloneShown.h"
#include "engine/text/Label.h"
#include "engine/widgets/ToggleGroup.h"
#include "master/cards/CardMaster.h"
#include "shared/Player.h"
#include "ui/sorting/CheckBox.h"
#include "ui/sorting/FilterTypes.h"

REGISTER_COMPONENT(CheckBoxPanel);

namespace {

bool TakesOneChoice(AnyEnumMember type)
{
    return type == CharacterAlbumCardFilterType::Lock || type == CharacterAlbumCardFilterType::LimitBreak
           || type == MusicFilterType::Favorites;
}

bool SomeCardHas(SkillType skill)
{
    return CardMaster::Any(
        [skill](const CardMaster* card) { return card->IsValidTerm() && card->SkillParameter()->ContainsType(skill); });
}

// Returns "OWN STATUS" for "OwnStatus".
std::string Caption(std::string_view name)
{
    const auto isUpper = [](char letter) { return letter >= 'A' && letter <= 'Z'; };
    std::string caption;
    for (const char letter : name) {
        if (isUpper(letter) && !caption.empty() && !isUpper(caption.back()))
            caption += ' ';
        caption += letter;
    }
    return ToUpper(caption);
}

} // namespace

void CheckBoxPanel::Show(AnyEnumMember type, const std::vector<std::string>& names, bool hasAllFilter)
{
    _headerText->SetText(type.Text());
    if (_alphabetsText)
        _alphabetsText->SetText(Caption(type.Name()));
    if (TakesOneChoice(type))
        _selectionMode = CheckBoxSelectionMode::One;

    for (int index = 0; index < std::ssize(names); ++index) {
        const Ref<CheckBox> box = _checkBoxList.emplace_back(CloneShown(_checkBoxBase, _checkBoxArea));
        box->GetNode()->SetName(std::to_string(index));
        box->SetText(names[index]);
        if (_selectionMode == CheckBoxSelectionMode::One)
            box->SetAsRadioButton(_toggleGroup);
        if (index > 0 || !hasAllFilter)
            Decorate(*box, type, index, names[index]);

        box->OnValueChanged().Subscribe(this, [this, index, hasAllFilter](bool isOn) {
            const bool takesMany = _selectionMode == CheckBoxSelectionMode::Multi;
            if (hasAllFilter && takesMany)
                KeepAllFilterRules(index, isOn);
            if (isOn || takesMany)
                _onValueChanged.Emit(isOn);
        });
    }
}

void CheckBoxPanel::SetValue(const std::set<int>& selectIndices)
{
    const std::set<int> before = GetOnValues();
    for (int index = 0; index < std::ssize(_checkBoxList); ++index)
        _checkBoxList[index]->SetIsOnWithoutNotify(selectIndices.contains(index));
    for (int index = 0; index < std::ssize(_checkBoxList); ++index) {
        if (_checkBoxList[index]->IsOn() != before.contains(index))
            _checkBoxList[index]->Notify();
    }
}

std::set<int> CheckBoxPanel::GetOnValues() const
{
    std::set<int> indexes;
    for (int index = 0; index < std::ssize(_checkBoxList); ++index) {
        if (_checkBoxList[index]->IsOn())
            indexes.insert(index);
    }
    return indexes;
}

// Adds a picture or a special text to the box, or hides the box. Box 0 is "all", so the other boxes count from 1. In
// the group Favorites, `index - 1` is the id of a list of favourite songs. In the group Skill, it is a SkillType.
void CheckBoxPanel::Decorate(CheckBox& box, AnyEnumMember type, int index, const std::string& name)
{
    if (type == MusicFilterType::Unit || type == CardFilterType::Unit)
        box.ShowUnitLogo(name);
    else if (type == MusicFilterType::Favorites)
        FollowFavoriteDeck(box, index - 1);
    else if (type == CardFilterType::Rarity)
        box.ShowRarity(name);
    else if (type == CardFilterType::Attribute)
        box.ShowAttribute(name);
    else if (type == CardFilterType::Skill)
        box.SetActive(SomeCardHas(static_cast<SkillType>(index - 1)));
}

void CheckBoxPanel::FollowFavoriteDeck(CheckBox& box, int deckId)
{
    box.SetText(Player::Data->MusicFavoriteDecks.at(deckId).Name);
    Player::OnUpdateMusicFavoriteDeckName().Subscribe(&box, [&box, deckId](const std::pair<int, std::string>& renamed) {
        if (renamed.first == deckId)
            box.SetText(renamed.second);
    });
}

void CheckBoxPanel::KeepAllFilterRules(int index, bool isOn)
{
    if (!isOn) {
        if (GetOnValues().empty())
            _checkBoxList[index]->SetIsOnWithoutNotify(true);
    } else if (index > 0) {
        _checkBoxList.front()->SetIsOnWithoutNotify(false);
    } else {
        for (const Ref<CheckBox>& other : std::span(_checkBoxList).subspan(1))
            other->SetIsOnWithoutNotify(false);
    }
}
