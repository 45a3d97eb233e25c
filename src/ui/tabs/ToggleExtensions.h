#pragma once

#include "engine/widgets/Toggle.h"

// A row of toggles as one choice.
class ToggleExtensions {
public:
    using Toggles = std::vector<Ref<Toggle>>;

    // A subscriber hears at once which are on, then each that turns on. The sound is added by the call, however many
    // subscribe, and spares the first of these.
    static Stream<int> OnSelectChanged(const Toggles& toggles, bool addSe = true);
    // From now on, only the content that belongs to the chosen toggle is active.
    static void SetTabContent(const Toggles& toggles, std::vector<Ref<Node>> contents);

    // Switches all off and then that one on, so it is told even if it was on before.
    static void ResetToggles(const Toggles& toggles, int index = 0);
    static void ResetTogglesWithoutNotify(const Toggles& toggles, int index = 0);
    // -1 when none is on.
    static int GetOnIndex(const Toggles& toggles);

    // Replaces the toggle by one labelled copy for each item.
    static Toggles Clone(Ref<Toggle> baseToggle, const std::vector<std::string>& items, int currentIndex);
};
