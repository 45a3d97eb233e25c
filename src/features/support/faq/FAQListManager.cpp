#include "features/support/faq/FAQListManager.h"

#include "app/support/ContactPopup.h"
#include "framework/popup/OpenPopup.h"
#include "framework/ui/OnPress.h"
#include "net/ApiClient.h"
#include "shared/api/ISupportService.h"

#include <set>

using Shared::Objects::FAQ;

REGISTER_COMPONENT(FAQListCell, ExpandableRow);
REGISTER_COMPONENT(FAQListManager, ExpandableRowList);

// Tells the server that the player has opened this question, but only once per run of the program. Questions with a
// negative id are left out.
static void CountOnce(int questionId)
{
    static std::set<int> counted;
    if (questionId >= 0 && counted.insert(questionId).second)
        ApiClient::Create<Shared::Services::ISupportService>().CountFAQAccessAsync(questionId).RunInBackground();
}

void FAQListCell::UpdateData(const FAQ& question)
{
    CommonExpandableListCell::UpdateData(question);
    OnPress(this, _contactButton, [category = question.Category] { return OpenPopupAsync<ContactPopup>(category); });
}

Task<> FAQListCell::SetExpandDataAsync()
{
    _id->SetText(fmt::format("No:{}", _data->Id));
    _updateDate->SetText(_data->UpdateDate.ToString("yyyy/MM/dd HH:mm"));
    _category->SetText(_data->Category);
    _questionTitle->SetText(_data->QuestionTitle);
    _question->SetText(_data->Question);
    _answerTitle->SetText(_data->AnswerTitle);
    return CommonExpandableListCell::SetExpandDataAsync();
}

void FAQListManager::SetList(const std::vector<FAQ>& questions)
{
    ExpandableVerticalListManager::SetList(questions);
    for (std::size_t index = 0; index < questions.size(); ++index) {
        _itemViews[index]->OnToggle().Add(this, [id = questions[index].Id](bool isOpen) {
            if (isOpen)
                CountOnce(id);
        });
    }
}
