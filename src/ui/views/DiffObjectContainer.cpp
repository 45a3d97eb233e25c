#include "ui/views/DiffObjectContainer.h"

REGISTER_COMPONENT(DiffObjectContainer);

void DiffObjectContainer::Render(int diff)
{
    const auto show = [](const std::vector<Ref<Node>>& nodes, bool isShown) {
        for (const Ref<Node>& node : nodes)
            node->SetActive(isShown);
    };
    show(_beforeObjects, diff < 0);
    show(_currentObjects, diff == 0);
    show(_notCurrentObjects, diff != 0);
    show(_nextObjects, diff == 1);
    show(_afterObjects, diff > 1);
    show(_nextOrAfterObjects, diff > 0);
    show(_currentOrLaterObjects, diff >= 0);
}
