#include "assets/sound/SoundExtensions.h"
#include "core/Numbers.h"
#include "debug/gallery/ReportingPage.h"
#include "debug/gallery/SortFilterDemo.h"
#include "engine/layout/Layouts.h"
#include "engine/text/Label.h"
#include "features/cards/AttributeIcon.h"
#include "features/cards/RarityStarIcon.h"
#include "master/cards/CardMaster.h"
#include "master/characters/CharacterMaster.h"
#include "shared/objects/Card.h"
#include "ui/extensions/TransformExtensions.h"
#include "ui/extensions/UiEventExtensions.h"
#include "ui/sorting/SortFilterButtonView.h"

namespace {

// A card of the list. It is new until it has been tapped.
class GalleryCardRow : public Component {
public:
    void Show(const CardMaster* card, ICheckableSaveData& seen)
    {
        _attribute->Show(card->Attribute()->Id);
        _rarity->Show(card->Rarity()->Id);
        _name->SetText(card->CardName);
        _newBadge->SetActive(!seen.IsChecked(card->Id));
        _button->OnClick.Add(this, [this, card, &seen] {
            seen.MarkAsChecked({card->Id});
            _newBadge->SetActive(false);
        });
    }

private:
    Wired<Button> _button{this, "_button"};
    Wired<AttributeIcon> _attribute{this, "_attribute"};
    Wired<RarityStarIcon> _rarity{this, "_rarity"};
    Wired<Label> _name{this, "_name"};
    Wired<Node> _newBadge{this, "_newBadge"};
};

int SortKey(const CardMaster* card, CardParameterType type)
{
    if (type == CardParameterType::CharacterId)
        return card->Character()->Id;
    if (type == CardParameterType::Rarity)
        return card->Rarity()->Id;
    return At(card->MaxParameters, std::to_underlying(type) - std::to_underlying(CardParameterType::Param0));
}

// The gallery's page of a list that is sorted and narrowed, and is so again when one comes back.
class SortFilterPage : public ReportingPage {
    void OnStart() override
    {
        _saveData = GalleryCardsSaveData::Load();
        SoundExtensions::AddSE(_bar->OnClickSortDirectionButton()).Add(this, [this] {
            const SortFilterSetting& now = _saveData.Setting;
            Take({now.SortType(), SortDirectionExtensions::Toggle(now.SortDirection()), now.FilterValues()});
        });
        UiEventExtensions::SetShowPopup<GallerySortPopup>(
            SoundExtensions::AddSE(_bar->OnClickSortTypeButton()), [page = Ref(this)](Ref<GallerySortPopup> popup) {
                return popup->EditAsync(page->_saveData.Setting,
                                        [page](SortFilterSetting edited) { page->Take(edited); });
            });
        ShowCards();
    }

    void Take(SortFilterSetting setting)
    {
        _saveData.Setting = std::move(setting);
        _saveData.Save();
        ShowCards();
    }

    std::vector<const CardMaster*> FilteredCards() const
    {
        std::vector<const CardMaster*> cards = CardMaster::GetList();
        const auto filters = GallerySortPopup::Filters();
        for (std::size_t group = 0; group < _saveData.Setting.FilterValues().size(); ++group) {
            std::erase_if(cards, [&](const CardMaster* card) {
                return std::ranges::none_of(_saveData.Setting.FilterValues()[group],
                                            [&](int index) { return filters.at(group).at(index).IsMatch(card); });
            });
        }
        return cards;
    }

    void ShowCards()
    {
        const SortFilterSetting& setting = _saveData.Setting;
        const CardParameterType type = At(GallerySortPopup::SortTypes(), setting.SortType());
        const int sign = setting.SortDirection() == SortDirection::Ascending ? 1 : -1;
        std::vector<const CardMaster*> cards = FilteredCards();
        std::ranges::stable_sort(cards, {}, [&](const CardMaster* card) { return sign * SortKey(card, type); });

        TransformExtensions::DestroyChildren(_cards);
        for (const CardMaster* card : cards)
            Instantiate(Layouts::Load<GalleryCardRow>("GalleryCardRow"), _cards)->Show(card, _saveData);
        _bar->SetButtonTexts(type, setting.SortDirection(), cards.size() < CardMaster::GetList().size());
        Report(fmt::format("{} cards", cards.size()));
    }

    Wired<SortFilterButtonView> _bar{this, "_bar"};
    Wired<Node> _cards{this, "_cards"};
    GalleryCardsSaveData _saveData;
};

} // namespace

REGISTER_COMPONENT(GalleryCardRow);
REGISTER_COMPONENT(SortFilterPage, ReportingPage);
