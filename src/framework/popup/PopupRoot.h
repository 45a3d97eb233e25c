#pragma once

#include "engine/scene/Component.h"

#include <vector>

class PopupBlur;

// The parent of all popups that are shown, the newest on top. Only the newest popup has its blurred background drawn.
class PopupRoot : public Component {
public:
    // Creates the single root if there is none yet. It lives until the program ends.
    static void EnsureExists();

    // Destroys all shown popups at once, without a closing animation, and without raising OnHide or telling the
    // PopupObserver. Tasks that wait for an answer are cancelled.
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
