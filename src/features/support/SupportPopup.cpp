#include "features/support/SupportPopup.h"

#include "app/links/LinkTargets.h"
#include "features/support/ArticleBrowser.h"
#include "net/ApiClient.h"
#include "shared/api/ISupportService.h"

#include <set>

using Shared::Services::ISupportService;

REGISTER_COMPONENT(SupportPopup, FullScreenPopupContentBase);

namespace {

const PopupLink supportLink("SupportPopup",
                            [](Ref<Component> page, LinkItems) { return page.As<SupportPopup>()->ShowAsync(); });

void CountOncePerRun(int faqId)
{
    static std::set<int> counted;
    if (counted.insert(faqId).second)
        ApiClient::Create<ISupportService>().CountFAQAccessAsync(faqId).Forget();
}

} // namespace

Task<> SupportPopup::ShowAsync()
{
    SetTitle(CommonTextType::Support);
    co_await ShowAsync(true);
    const auto data = co_await ApiClient::Create<ISupportService>().GetSupportDataAsync();

    std::vector<ArticleBrowser::Article> articles;
    for (const auto& topic : data.Topics)
        articles.push_back({"遊戲內公告", topic.Title, topic.Content, {}});
    for (const auto& faq : data.FAQs) {
        articles.push_back(
            {faq.Category, faq.QuestionTitle,
             fmt::format("{}\n\n<color=#3FE0F0>{}</color>\n{}", faq.Question, faq.AnswerTitle, faq.Answer),
             [id = faq.Id] { CountOncePerRun(id); }});
    }
    _browser->Show(std::move(articles));
}
