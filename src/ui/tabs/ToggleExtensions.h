#pragma once

#include "engine/widgets/Toggle.h"

// Functions that treat several toggles as one choice.
class ToggleExtensions {
public:
    using Toggles = std::vector<Ref<Toggle>>;

    // Emits the index of each toggle that is switched on. A new subscriber at once gets the index of the toggle that is
    // on already. The sound is added by this call and not by the subscriptions, so it is never played twice. The first
    // index has no sound.
    static Stream<int> OnSelectChanged(const Toggles& toggles, bool addSe = true);
    // From now on, only the content of the selected toggle is active.
    static void SetTabContent(const Toggles& toggles, std::vector<Ref<Node>> contents);

    // Switches all toggles off, and then this one on. So its change is reported even if it was on before.
    static void ResetToggles(const Toggles& toggles, int index = 0);
    static void ResetTogglesWithoutNotify(const Toggles& toggles, int index = 0);
    // Returns -1 when no toggle is on.
    static int GetOnIndex(const Toggles& toggles);

    // Replaces the toggle by clones of it, one for each item, with the item as its label.
    static Toggles Clone(Ref<Toggle> baseToggle, const std::vector<std::string>& items, int currentIndex);
};
