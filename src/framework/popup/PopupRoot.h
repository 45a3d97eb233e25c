#pragma once

#include "engine/scene/Component.h"

#include <vector>

class PopupBlur;

// The parent of all popups that are shown, the newest on top. Only that one's blurred background is drawn.
class PopupRoot : public Component {
public:
    // Makes the one root, which lives as long as the program.
    static void EnsureExists();

    // At once, without motion, announcement or OnHide. Waits for their answers end as cancelled.
    static void DestroyAllPopups();

protected:
    void OnWake() override;

private:
    void Adopt(Ref<Component> frame);
    void Drop(Ref<Component> frame);
    void ShowNewestBlur();

    static inline Ref<PopupRoot> _rootObject;
    std::vector<Ref<PopupBlur>> _popupBackList; // oldest first
};
