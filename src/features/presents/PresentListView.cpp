#include "features/presents/PresentListView.h"

#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/DateTimeHelper.h"

REGISTER_COMPONENT(PresentListCell);
REGISTER_COMPONENT(PresentListView);

void PresentListCell::UpdateData(const Shared::Objects::Present& present)
{
    constexpr std::string_view DateFormat = "MM/dd HH:mm";

    _rewardIcon->SetIconAsync(present.Reward, false, _loadIconCanceller.Token()).Forget();
    _titleText->SetText(present.Reward.NameAndNum());
    _messageText->SetText(present.Message);
    _createdText->SetText(present.CreatedAt.ToString(DateFormat));
    const std::string never = GetText(CommonTextType::None);
    _expireText->SetText(never.empty() ? GetText(CommonTextType::End) : never);

    const bool isScheduled = !present.ReceivedAt && present.CreatedAt > DateTimeHelper::Now();
    const bool isWaiting = !present.ReceivedAt && !isScheduled;
    _dateArea->SetActive(isWaiting);
    _receivedDateArea->SetActive(!isWaiting);
    _receivedText->SetText(present.ReceivedAt.value_or(present.CreatedAt).ToString(DateFormat));
    if (!_receivedTitle)
        _receivedTitle = _receivedTitleText->Text();
    _receivedTitleText->SetText(isScheduled ? GetText(CommonTextType::DeliveryDate) : *_receivedTitle);
}
