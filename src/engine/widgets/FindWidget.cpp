#include "engine/widgets/FindWidget.h"

#include "engine/input/Picking.h"
#include "engine/scene/Scenes.h"
#include "engine/text/Label.h"

namespace Engine {

Ref<Selectable> FindWidget(std::string_view nameOrText)
{
    Ref<Selectable> last;
    for (const Ref<Node>& root : AllRoots()) {
        for (const Ref<Node>& node : root->Branch(ActiveOnly)) {
            const auto label = node->Get<Label>();
            if (node->Name() != nameOrText && !(label && label->Text() == nameOrText))
                continue;
            const auto widget = node->FindAbove<Selectable>();
            if (widget && widget->IsInteractable() && ReachablePoint(*widget->GetNode()))
                last = widget;
        }
    }
    return last;
}

} // namespace Engine
