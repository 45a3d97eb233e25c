#include "features/support/SupportPopup.h"

#include "app/links/LinkTargets.h"
#include "app/links/TextLinkNotifier.h"
#include "app/support/ContactPopup.h"
#include "app/title/TitlePresenter.h"
#include "engine/scene/Scenes.h"
#include "engine/services/Toast.h"
#include "features/support/CategoryCarousel.h"
#include "features/support/faq/FAQCategorySearchView.h"
#include "features/support/faq/FAQKeywordSearchView.h"
#include "features/support/faq/FAQListManager.h"
#include "framework/popup/OpenPopup.h"
#include "framework/ui/OnPress.h"
#include "net/ApiClient.h"
#include "shared/api/ISupportService.h"
#include "shared/helpers/CommonTexts.h"

using Shared::Objects::FAQ;

REGISTER_COMPONENT(TopicsListCell, ExpandableRow);
REGISTER_COMPONENT(TopicsListManager, ExpandableRowList);
REGISTER_COMPONENT(SupportPopup, FullScreenPopupContentBase);

const EnumTable& DescribeEnum(SupportCategory)
{
    using enum SupportCategory;
    static const EnumTable table{
        {Topics, "Topics", "遊戲內公告"},
        {KeywordSearch, "KeywordSearch", "關鍵字搜尋"},
        {CategorySearch, "CategorySearch", "類別搜尋"},
        {MostAccessedFAQs, "MostAccessedFAQs", "注目的FAQ"},
    };
    return table;
}

namespace {

const PopupLink supportLink("SupportPopup",
                            [](Ref<Component> page, LinkItems) { return page.As<SupportPopup>()->ShowAsync(); });

std::vector<FAQ> MostAccessed(std::vector<FAQ> questions)
{
    constexpr std::size_t ShownCount = 5;
    std::ranges::stable_sort(questions, std::greater(), &FAQ::RecentAccessCount);
    questions.resize(std::min(questions.size(), ShownCount));
    return questions;
}

// Whether the link only works after the login. Web pages and the popups listed here open without it. All other links
// need the player's data, or call the server, which refuses before the login.
bool NeedsLogin(const CustomHrefCommand& link)
{
    constexpr std::array<std::string_view, 3> OpenToAll{"HelpPopup", "SupportPopup", "SimplePopup"};
    if (link.HrefType() == CustomHrefType::Popup)
        return std::ranges::count(OpenToAll, LinkItems(link.Value()).Name()) == 0;
    return link.HrefType() == CustomHrefType::Scene || link.HrefType() == CustomHrefType::Information;
}

void Follow(const CustomHrefCommand& link)
{
    if (NeedsLogin(link) && FindFirst<TitlePresenter>())
        Toast::Get().Show("登入之後才能前往。");
    else
        link.Execute();
}

} // namespace

void TopicsListCell::OnStart()
{
    const auto notifier = ContentNode()->Add<TextLinkNotifier>();
    notifier->OnClickLinkAsCustomHref().Subscribe(this, Follow);
}

Task<> SupportPopup::ShowAsync()
{
    SetTitle(CommonTextType::Support);
    OnPress(this, _adviceButton,
            [] { return OpenPopupAsync<ContactPopup>(GetText(CommonTextType::ContactMailSubject)); });
    co_await ShowAsync(true);
    const auto data = co_await ApiClient::Create<Shared::Services::ISupportService>().GetSupportDataAsync();

    _topics->SetList(data.Topics);
    _keywordSearch->Initialize(data.FAQs);
    // The list in _categorySearch measures its node when it is filled, so _categorySearch must be active before that.
    SwitchView(SupportCategory::CategorySearch);
    _categorySearch->Initialize(data.FAQs);
    _mostAccessedFAQs->SetList(MostAccessed(data.FAQs));

    std::vector<std::string> names;
    for (const SupportCategory category : EnumValues<SupportCategory>())
        names.push_back(EnumText(category));
    _carousel->SetData(std::move(names));
    _carousel->Jump(0);
    _carousel->OnSelectedChanged().Subscribe(this, [this](int page) { SwitchView(SupportCategory{page}); });
    _carousel->OnClickedSelectedCell().Subscribe(this, [this](int page) {
        if (SupportCategory{page} == SupportCategory::CategorySearch)
            _categorySearch->ToggleCategoryList(true);
    });
}

void SupportPopup::SwitchView(SupportCategory category)
{
    _topics->SetActive(category == SupportCategory::Topics);
    _keywordSearch->SetActive(category == SupportCategory::KeywordSearch);
    _categorySearch->SetActive(category == SupportCategory::CategorySearch);
    _mostAccessedFAQs->SetActive(category == SupportCategory::MostAccessedFAQs);
}
