#pragma once

#include "engine/text/Label.h"
#include "features/support/faq/FAQListModel.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

class FAQListManager;
class SortFilterButtonView;

struct FAQCategory {
    // The name and the number of questions, as shown to the player.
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

// The questions of the category that the player has chosen, in the order that the player has set.
class FAQCategorySearchResultView : public Component {
public:
    void Initialize();
    void SetData(const FAQCategory& category);

private:
    void Show();

    Wired<Label> _title{this, "_title"};
    Wired<SortFilterButtonView> _sortFilterButtonView{this, "_sortFilterButtonView"};
    Wired<FAQListManager> _listManager{this, "_listManager"};
    std::shared_ptr<FAQListModel> _model; // null until the player has chosen a category
};

// A list of the categories. When the player chooses one, its questions take the place of the list.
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
