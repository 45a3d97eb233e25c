#pragma once

#include "engine/text/Label.h"
#include "features/support/faq/FAQListModel.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

class FAQListManager;
class SortFilterButtonView;

struct FAQCategory {
    // Its name, and how many questions it has.
    std::string Title() const;

    std::string Name;
    std::vector<Shared::Objects::FAQ> Questions;
};

class FAQCategoryListCell : public SelectableListItemViewBase<FAQCategory> {
public:
    void UpdateData(const FAQCategory& category) override { _title->SetText(category.Title()); }

private:
    Wired<Label> _title{this, "_title"};
};

class FAQCategoryListManager : public SelectableVerticalGridListManager<FAQCategoryListCell, FAQCategory> {};

// The questions of the category that the player has chosen, sorted as they like.
class FAQCategorySearchResultView : public Component {
public:
    void Initialize();
    void SetData(const FAQCategory& category);

private:
    void Show();

    Wired<Label> _title{this, "_title"};
    Wired<SortFilterButtonView> _sortFilterButtonView{this, "_sortFilterButtonView"};
    Wired<FAQListManager> _listManager{this, "_listManager"};
    std::shared_ptr<FAQListModel> _model; // null before the first choice
};

// The categories of the questions, and behind each its questions.
class FAQCategorySearchView : public Component {
public:
    void Initialize(const std::vector<Shared::Objects::FAQ>& questions);
    void ToggleCategoryList(bool showCategory);

protected:
    void OnActive() override { ToggleCategoryList(true); }

private:
    Wired<FAQCategoryListManager> _listManager{this, "_listManager"};
    Wired<FAQCategorySearchResultView> _resultView{this, "_resultView"};
};
