#include "features/support/faq/FAQCategorySearchView.h"

#include "assets/sound/SoundExtensions.h"
#include "core/OrderedMap.h"
#include "features/support/faq/FAQListManager.h"
#include "features/support/faq/FAQListSortPopup.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/sorting/ConnectSortButtons.h"

using Shared::Objects::FAQ;

REGISTER_COMPONENT(FAQCategoryListCell);
REGISTER_COMPONENT(FAQCategoryListManager);
REGISTER_COMPONENT(FAQCategorySearchResultView);
REGISTER_COMPONENT(FAQCategorySearchView);

std::string FAQCategory::Title() const
{
    return Format(CommonTextType::FAQCountOfCategory, Name, Questions.size());
}

void FAQCategorySearchResultView::Initialize()
{
    ConnectSortButtons<FAQListSortPopup>(this, _sortFilterButtonView, [this] { return _model; });
}

void FAQCategorySearchResultView::SetData(const FAQCategory& category)
{
    _title->SetText(category.Title());
    _model = std::make_shared<FAQListModel>(category.Questions);
    _model->OnUpdateSetting().Subscribe(this, [this](const SortFilterSetting&) { Show(); });
    Show();
}

void FAQCategorySearchResultView::Show()
{
    const SortFilterSetting setting = _model->CurrentSetting();
    _sortFilterButtonView->SetButtonTexts(FAQSortType{setting.SortType()}, setting.SortDirection(),
                                          _model->IsFilterEnable());
    _listManager->SetList(_model->CurrentFilteredData());
}

void FAQCategorySearchView::Initialize(const std::vector<FAQ>& questions)
{
    OrderedMap<std::string, std::vector<FAQ>> questionsByCategory;
    for (const FAQ& question : questions)
        questionsByCategory[question.Category].push_back(question);
    std::vector<FAQCategory> categories;
    for (const auto& [name, ofCategory] : questionsByCategory)
        categories.push_back({name, ofCategory});

    _resultView->Initialize();
    _listManager->Initialize();
    _listManager->SetList(std::move(categories));
    SoundExtensions::AddSE(_listManager->OnSelected()).Subscribe(this, [this](const FAQCategory& category) {
        ToggleCategoryList(false);
        _resultView->SetData(category);
    });
}

void FAQCategorySearchView::ToggleCategoryList(bool showCategory)
{
    _listManager->SetActive(showCategory);
    _resultView->SetActive(!showCategory);
}
