#include "features/presents/PresentListView.h"

#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/DateTexts.h"
#include "shared/helpers/DateTimeHelper.h"

REGISTER_COMPONENT(PresentListCell);
REGISTER_COMPONENT(PresentListView);

void PresentListCell::UpdateData(const Shared::Objects::Present& present)
{
    _rewardIcon->SetIconAsync(present.Reward).Forget();
    _titleText->SetText(present.Reward.NameAndNum());
    _messageText->SetText(present.Message);
    _createdText->SetText(DateTexts::Short(present.CreatedAt));
    const std::string never = GetText(CommonTextType::None);
    _expireText->SetText(never.empty() ? GetText(CommonTextType::End) : never);

    const bool isScheduled = !present.ReceivedAt && present.CreatedAt > DateTimeHelper::Now();
    const bool isWaiting = !present.ReceivedAt && !isScheduled;
    _dateArea->SetActive(isWaiting);
    _receivedDateArea->SetActive(!isWaiting);
    _receivedText->SetText(DateTexts::Short(present.ReceivedAt.value_or(present.CreatedAt)));
    if (!_receivedTitle)
        _receivedTitle = _receivedTitleText->Text();
    _receivedTitleText->SetText(isScheduled ? GetText(CommonTextType::DeliveryDate) : *_receivedTitle);
}
