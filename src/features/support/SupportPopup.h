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

// A notice, whose links work as they do in its own dialog.
class TopicsListCell : public CommonExpandableListCell<Shared::Objects::Information> {
protected:
    void OnStart() override;
};
class TopicsListManager : public ExpandableVerticalListManager<TopicsListCell, Shared::Objects::Information> {};

// The server's topics and its answers to frequent questions, and the way to write to the team.
class SupportPopup : public FullScreenPopupContentBase {
public:
    // Opens while they are fetched, and is done when they are shown. When that fails, it stays empty.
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
