#include "features/events/ranking/EventDailyRankingSelectPopup.h"

#include "assets/sound/SoundExtensions.h"
#include "core/Strings.h"
#include "master/events/EventMaster.h"
#include "shared/helpers/CommonTexts.h"

REGISTER_COMPONENT(EventDailyRankingSelectPopup, QZVPopupContentBase);

static std::string DayText(const EventMaster* event, int day)
{
    const auto [start, end] = event->GetDailyRankingDateTime(day);
    return Format(CommonTextType::DailyRankingDate, day, start, end);
}

Task<int> EventDailyRankingSelectPopup::ShowAsync(const EventMaster* eventMaster, int activeDayCount, int defaultDay)
{
    return _answer.WhenClosedAsync(OpenAsync(eventMaster, activeDayCount, defaultDay));
}

Task<> EventDailyRankingSelectPopup::OpenAsync(const EventMaster* eventMaster, int activeDayCount, int defaultDay)
{
    SetTitle(CommonTextType::Ranking);
    co_await AddCancelButtonAsync();
    const Ref<Button> change =
        co_await AddButtonAsync(CommonTextType::Change, [this] { _answer.Give(_spinner->IntValue()); });

    _spinner->SetMin(1);
    _spinner->SetMax(static_cast<float>(activeDayCount));
    _spinner->SetIntValue(defaultDay);
    SoundExtensions::AddSE(_spinner->OnValueChanged(), OutgameSE::Select, 1)
        .Subscribe(this, [=, this, before = DayText(eventMaster, defaultDay)] {
            const int day = _spinner->IntValue();
            _inputField->SetSilently(std::to_string(day));
            _textDayInfo->SetText(
                Format(CommonTextType::DailyRankingSelectDateFormat, before, DayText(eventMaster, day)));
            change->SetInteractable(day != defaultDay);
        });
    _inputField->OnEndEdit.Add(this, [this](const std::string& text) { TakeTypedDay(text); });
    co_await ShowAsync();
}

void EventDailyRankingSelectPopup::TakeTypedDay(const std::string& text)
{
    if (const auto day = text.empty() ? 1 : ParseInt(text))
        _spinner->SetValue(static_cast<float>(*day));
    // Shows the day that is really chosen. The text may not have been a number, or not one of the days.
    _inputField->SetSilently(std::to_string(_spinner->IntValue()));
}
