#include "features/support/faq/FAQKeywordSearchView.h"

#include "core/Strings.h"
#include "features/support/faq/FAQListManager.h"
#include "ui/input/InputField.h"

using Shared::Objects::FAQ;

REGISTER_COMPONENT(FAQKeywordSearchView);

void FAQKeywordSearchView::Initialize(std::vector<FAQ> questions)
{
    _questions = std::move(questions);
    _keywordInput->GetTextField()->OnChanged.Add(this, [this](const std::string& text) { Search(text); });
}

void FAQKeywordSearchView::Search(const std::string& text)
{
    const std::string keyword = ToLower(text);
    std::vector<FAQ> found;
    if (!keyword.empty())
        std::ranges::copy_if(_questions, std::back_inserter(found), [&keyword](const FAQ& question) {
            return ToLower(question.QuestionTitle).contains(keyword);
        });
    _listManager->SetList(found);
    _emptyMessage->SetActive(found.empty() && !keyword.empty());
}
