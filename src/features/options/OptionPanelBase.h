#pragma once

#include "engine/widgets/Button.h"
#include "engine/widgets/Toggle.h"
#include "shared/helpers/CommonTexts.h"

// One page of settings. What the player sets stays in its controls until Save.
class OptionPanelBase : public Component {
public:
    virtual Task<> InitializeAsync() = 0;
    // Shows Option::Current anew, without a sound.
    virtual void UpdateData() {}
    // Writes the controls into Option::Current, which it does not store.
    virtual void Save() = 0;

protected:
    void SetInfoButton(Ref<Button> button, CommonTextType textType);
    // Silently. An index that the toggles do not have chooses the first.
    static void ShowChoice(const std::vector<Ref<Toggle>>& toggles, int index);
};
