#include "features/cards/album/CharacterAlbumPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "app/links/LinkTargets.h"
#include "engine/text/Label.h"
#include "features/cards/album/CharacterAlbumListView.h"
#include "features/characters/CharacterBackgroundView.h"
#include "features/characters/CharacterDebugStarterBase.h"
#include "master/cards/CardMaster.h"
#include "ui/sorting/ConnectSortButtons.h"
#include "ui/sorting/FilterTypes.h"
#include "ui/sorting/SortFilterPopup.h"
#include "ui/sorting/SortFilterViewBase.h"
#include "ui/tabs/ScrollToggleExtensions.h"
#include "ui/tabs/Tab.h"
#include "ui/tabs/ToggleExtensions.h"

class CharacterAlbumSortFilterView
    : public SortFilterViewBase<CharacterAlbumCardFilterType, CharacterAlbumCardSortType, CharacterAlbumCardData> {};

class CharacterAlbumSortFilterPopup : public SortFilterPopup<CharacterAlbumSortFilterView, CharacterAlbumCardData> {
    CommonTextType PopupTitle() const override { return CommonTextType::AlbumSortFilter; }
};

class CharacterAlbumDebugStarter : public CharacterDebugStarterBase<CharacterAlbumPresenter> {};

REGISTER_COMPONENT(CharacterAlbumSortFilterView, SortFilterControls);
REGISTER_COMPONENT(CharacterAlbumSortFilterPopup, QZVPopupContentBase);
REGISTER_COMPONENT(CharacterAlbumPresenter, StandardSceneBase);
REGISTER_COMPONENT(CharacterAlbumDebugStarter);

namespace {

// The link scene:CharacterAlbum,ID opens the album of the character with this id.
const SceneLink albumLink("CharacterAlbum", [](const LinkItems& items) {
    return CharacterSceneBase::With(CharacterMaster::Get(items.RequiredNumber(1)));
});

} // namespace

Task<> CharacterAlbumPresenter::InitializeInternalAsync()
{
    const CharacterMaster* character = _context->Character();
    _titleHeaderModule->UpdateData(character->FullName, CommonTextType::Album);
    _backgroundView->SetData(character);
    const std::array models{
        std::make_shared<CharacterAlbumListModel>(CharacterAlbumCardData::StillOnesOf(character->Id)),
        std::make_shared<CharacterAlbumListModel>(CharacterAlbumCardData::PremiumOnesOf(character->Id)),
    };

    int unlocked = 0;
    int total = 0;
    for (const auto& model : models) {
        unlocked += static_cast<int>(std::ranges::count_if(model->AllData(), &CharacterAlbumCardData::IsUnlocked));
        total += static_cast<int>(model->AllData().size());
        model->OnUpdateSetting().Subscribe(this, [this] {
            _listView->SetList(_currentModel->CurrentFilteredData());
            ShowSortBar();
        });
    }
    _listView->Initialize(unlocked, total);

    const auto toggles = _tab->Create(std::vector{CommonTextType::NormalCard, CommonTextType::PremiumCard});
    ToggleExtensions::ResetToggles(toggles, _context->AlbumTab);
    const auto refill = ScrollToggleExtensions::Bind(toggles, Ref<CharacterAlbumListView>(_listView));
    ToggleExtensions::OnSelectChanged(toggles).Subscribe(this, [this, models, refill](int tab) {
        _context->AlbumTab = tab;
        _currentModel = models.at(tab);
        refill(_currentModel->CurrentFilteredData(), tab);
        ExplainEmptyPage();
        ShowSortBar();
    });

    ConnectSortButtons<CharacterAlbumSortFilterPopup>(this, _sortFilterButton, [this] { return _currentModel; });
    return {};
}

// Sets the text for an empty list. Either the character has no premium card at all, or the filters hide all entries.
void CharacterAlbumPresenter::ExplainEmptyPage()
{
    _emptyText->SetText(_currentModel->AllData().empty()
                            ? fmt::format("{}還沒有會動的唱片。", _context->Character()->FullName)
                            : "沒有符合條件的成員。");
    _filterHint->SetActive(!_currentModel->AllData().empty());
}

void CharacterAlbumPresenter::ShowSortBar()
{
    _sortFilterButton->SetButtonTexts(_currentModel->SortType(), _currentModel->CurrentSetting().SortDirection(),
                                      _currentModel->IsFilterEnable());
}
