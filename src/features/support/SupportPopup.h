#pragma once

#include "framework/popup/FullScreenPopupContentBase.h"
#include "ui/lists/CommonExpandableListCell.h"
#include "ui/lists/ExpandableVerticalListManager.h"

class CategoryCarousel;
class FAQCategorySearchView;
class FAQKeywordSearchView;
class FAQListManager;

namespace Engine {
class Button;
}

enum class SupportCategory { Topics, KeywordSearch, CategorySearch, MostAccessedFAQs };
const EnumTable& DescribeEnum(SupportCategory);

// One notice, which unfolds to its text. Before the login, links in the text that only work for logged-in players show
// a toast instead.
class TopicsListCell : public CommonExpandableListCell<Shared::Objects::Information> {
protected:
    void OnStart() override;
};
class TopicsListManager : public ExpandableVerticalListManager<TopicsListCell, Shared::Objects::Information> {};

// The support pages: notices from the server, answers to frequent questions, and a button to write to the team.
class SupportPopup : public FullScreenPopupContentBase {
public:
    // Opens the popup, and then fetches its content. The task ends once the content is shown. When fetching fails, the
    // popup stays open and empty.
    Task<> ShowAsync();

    void SwitchView(SupportCategory category);

private:
    using FullScreenPopupContentBase::ShowAsync;

    Wired<CategoryCarousel> _carousel{this, "_carousel"};
    Wired<TopicsListManager> _topics{this, "_topics"};
    Wired<FAQKeywordSearchView> _keywordSearch{this, "_keywordSearch"};
    Wired<FAQCategorySearchView> _categorySearch{this, "_categorySearch"};
    Wired<FAQListManager> _mostAccessedFAQs{this, "_mostAccessedFAQs"};
    Wired<Button> _adviceButton{this, "_adviceButton"};
};
