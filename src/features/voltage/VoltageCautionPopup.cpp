#include "features/voltage/VoltageCautionPopup.h"

#include "assets/sound/SoundExtensions.h"
#include "core/RecordTable.h"
#include "engine/widgets/Toggle.h"
#include "master/events/EventMaster.h"

REGISTER_COMPONENT(VoltageCautionPopup, QZVPopupContentBase);

bool VoltageCautionSkipSaveData::IsSkipCaution() const
{
    const EventMaster* event = EventMaster::GetCurrent();
    return !event || (event->Id == _skipEventId && event->StartDate == _skipEventStart);
}

void VoltageCautionSkipSaveData::SaveSkipEventId()
{
    if (const EventMaster* event = EventMaster::GetCurrent()) {
        _skipEventId = event->Id;
        _skipEventStart = event->StartDate;
        Save();
    }
}

const RecordTable<VoltageCautionSkipSaveData>& VoltageCautionSkipSaveData::Describe()
{
    static const RecordTable<VoltageCautionSkipSaveData> table{
        "VoltageCautionSkipSaveData",
        {"_skipEventId", &VoltageCautionSkipSaveData::_skipEventId},
        {"_skipEventStart", &VoltageCautionSkipSaveData::_skipEventStart},
    };
    return table;
}

Task<bool> VoltageCautionPopup::ConfirmVoltageConsumeAsync()
{
    if (VoltageCautionSkipSaveData::Load().IsSkipCaution())
        co_return true;
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<VoltageCautionPopup>();
    co_return co_await popup->_answer.WhenClosedAsync(popup->OpenAsync());
}

Task<> VoltageCautionPopup::OpenAsync()
{
    SetTitle(CommonTextType::VoltageConsumingConfirm);
    SoundExtensions::AddSE(_skipCautionToggle->OnChanged);
    (co_await AddCloseButtonAsync(CommonTextType::No))->GetButton()->OnClick.Add(this, [this] { Answer(false); });
    co_await AddButtonAsync(CommonTextType::Yes, [this] { Answer(true); });
    co_await ShowAsync();
}

void VoltageCautionPopup::Answer(bool agrees)
{
    if (_skipCautionToggle->IsOn())
        VoltageCautionSkipSaveData::Load().SaveSkipEventId();
    _answer.Give(agrees);
}
