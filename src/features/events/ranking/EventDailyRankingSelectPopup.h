#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/TextField.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"
#include "framework/ui/Spinner.h"

struct EventMaster;

class EventDailyRankingSelectPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;
    // Returns the chosen day, counted from 1. Returns 0 when the player cancels.
    Task<int> ShowAsync(const EventMaster* eventMaster, int activeDayCount, int defaultDay);

private:
    Task<> OpenAsync(const EventMaster* eventMaster, int activeDayCount, int defaultDay);
    void TakeTypedDay(const std::string& text);

    Wired<Orvel::UI::Spinner> _spinner{this, "_spinner"};
    Wired<Label> _textDayInfo{this, "_textDayInfo"};
    Wired<TextField> _inputField{this, "_inputField"};
    PopupAnswer<int> _answer{this};
};
