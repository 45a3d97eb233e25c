#pragma once

#include "engine/widgets/Button.h"
#include "engine/widgets/Toggle.h"
#include "shared/helpers/CommonTexts.h"

// One page of settings. Most of the player's changes stay in the controls of the page until Save() is called. Volumes
// are written into Option::Current() at once.
class OptionPanelBase : public Component {
public:
    virtual Task<> InitializeAsync() = 0;
    // Shows the values of Option::Current() in the controls, without a sound.
    virtual void UpdateData() {}
    // Writes the values of the controls into Option::Current(), but does not store them. Only the page for
    // notifications stores its settings here, because they are not part of Option.
    virtual void Save() = 0;

protected:
    void SetInfoButton(Ref<Button> button, CommonTextType textType);
    // Switches the toggle with this index on, without a sound and without calling its handlers. If there is no toggle
    // with this index, switches the first one on.
    static void ShowChoice(const std::vector<Ref<Toggle>>& toggles, int index);
};
