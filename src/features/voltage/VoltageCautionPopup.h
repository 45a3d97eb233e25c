#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"
#include "framework/savedata/SaveData.h"

namespace Engine {
class Toggle;
}

// During which event the player does not want to be asked again.
class VoltageCautionSkipSaveData : public Orvel::SaveData::SaveData<VoltageCautionSkipSaveData> {
public:
    // Also while no event runs.
    bool IsSkipCaution() const;
    void SaveSkipEventId();

    static const RecordTable<VoltageCautionSkipSaveData>& Describe();

private:
    int _skipEventId = 0;
    Date _skipEventStart; // of its turn, for the event comes back
};

// Asks before a room of the running event takes stamina.
class VoltageCautionPopup : public QZVPopupContentBase {
public:
    // True to go on, which it says at once when there is no need to ask.
    static Task<bool> ConfirmVoltageConsumeAsync();

private:
    Task<> OpenAsync();
    void Answer(bool agrees);

    Wired<Toggle> _skipCautionToggle{this, "_skipCautionToggle"};
    PopupAnswer<bool> _answer{this};
};
