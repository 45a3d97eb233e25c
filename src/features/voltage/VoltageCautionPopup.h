#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"
#include "framework/savedata/SaveData.h"

namespace Engine {
class Toggle;
}

// Remembers during which event the player does not want to see the VoltageCautionPopup again.
class VoltageCautionSkipSaveData : public Orvel::SaveData::SaveData<VoltageCautionSkipSaveData> {
public:
    // Also true while no event runs.
    bool IsSkipCaution() const;
    void SaveSkipEventId();

    static const RecordTable<VoltageCautionSkipSaveData>& Describe();

private:
    int _skipEventId = 0;
    Date _skipEventStart; // distinguishes this turn of the event from later ones
};

// Asks the player for consent before a battle room of the running event costs stamina.
class VoltageCautionPopup : public QZVPopupContentBase {
public:
    // Returns whether the player agrees. Returns true at once, without asking, if no event runs, or if the player has
    // chosen not to be asked again during this event.
    static Task<bool> ConfirmVoltageConsumeAsync();

private:
    Task<> OpenAsync();
    void Answer(bool agrees);

    Wired<Toggle> _skipCautionToggle{this, "_skipCautionToggle"};
    PopupAnswer<bool> _answer{this};
};
