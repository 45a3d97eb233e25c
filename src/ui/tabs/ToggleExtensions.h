#pragma once

#include "engine/widgets/Toggle.h"

// Functions for several toggles of which only one is on.
class ToggleExtensions {
public:
    using Toggles = std::vector<Ref<Toggle>>;

    // Emits the index of a toggle when it is switched on. A new subscriber immediately gets the index of the toggle
    // that is already on. With `addSe`, each change plays a sound, but only once for all subscribers, and only while
    // the first of the toggles is visible.
    static Stream<int> OnSelectChanged(const Toggles& toggles, bool addSe = true);
    // From now on, `contents` has one active node: the one with the index of the selected toggle.
    static void SetTabContent(const Toggles& toggles, std::vector<Ref<Node>> contents);

    // Switches all toggles off, and then the toggle at `index` on. So this toggle reports a change even if it was on
    // before.
    static void ResetToggles(const Toggles& toggles, int index = 0);
    static void ResetTogglesWithoutNotify(const Toggles& toggles, int index = 0);
    // Returns -1 when no toggle is on.
    static int GetOnIndex(const Toggles& toggles);

    // Replaces the toggle by clones, one for each item. The items are their labels.
    static Toggles Clone(Ref<Toggle> baseToggle, const std::vector<std::string>& items, int currentIndex);
};
