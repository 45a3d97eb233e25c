#include "assets/sound/SoundExtensions.h"
#include "debug/gallery/ReportingPage.h"
#include "debug/gallery/SortFilterDemo.h"
#include "engine/layout/Layouts.h"
#include "engine/text/Label.h"
#include "master/cards/CardMaster.h"
#include "shared/objects/Card.h"
#include "ui/cards/AttributeIcon.h"
#include "ui/cards/RarityStarIcon.h"
#include "ui/extensions/TransformExtensions.h"
#include "ui/extensions/UiEventExtensions.h"
#include "ui/sorting/SortFilterButtonView.h"

namespace {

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

// The gallery page for a list that can be sorted and filtered. The page remembers how the player has sorted and
// filtered the list.
class SortFilterPage : public ReportingPage {
    void OnStart() override
    {
        _saveData = GalleryCardsSaveData::Load();
        _model = std::make_shared<GalleryCardsModel>();
        _model->OnUpdateSetting().Subscribe(this, [this] { ShowCards(); });
        SoundExtensions::AddSE(_bar->OnClickSortDirectionButton()).Add(this, [this] { _model->ToggleSortDirection(); });
        UiEventExtensions::SetShowPopup<GallerySortPopup>(
            SoundExtensions::AddSE(_bar->OnClickSortTypeButton()),
            [model = _model](Ref<GallerySortPopup> popup) { return popup->ShowAsync(model); });
        ShowCards();
    }

    void ShowCards()
    {
        const std::vector<const CardMaster*> cards = _model->CurrentFilteredData();
        TransformExtensions::DestroyChildren(_cards);
        for (const CardMaster* card : cards)
            Instantiate(Layouts::Load<GalleryCardRow>("GalleryCardRow"), _cards)->Show(card, _saveData);
        _bar->SetButtonTexts(_model->SortType(), _model->CurrentSetting().SortDirection(), _model->IsFilterEnable());
        Report(fmt::format("{} cards", cards.size()));
    }

    Wired<SortFilterButtonView> _bar{this, "_bar"};
    Wired<Node> _cards{this, "_cards"};
    GalleryCardsSaveData _saveData;
    std::shared_ptr<GalleryCardsModel> _model;
};

} // namespace

REGISTER_COMPONENT(GalleryCardRow);
REGISTER_COMPONENT(SortFilterPage, ReportingPage);
