#include "engine/canvas/CanvasGroup.h"

#include "core/Numbers.h"
#include "engine/scene/Node.h"

namespace Engine {
namespace {

// Calls the function for each enabled group on the node and its ancestors, up to and including the first group that
// ignores its parents. If the function returns false, ForEachGroupAbove() stops at once and returns false too.
template <class Function> bool ForEachGroupAbove(const Node& start, Function function)
{
    for (const Node* node = &start; node; node = node->Parent().Get()) {
        const Ref<CanvasGroup> group = node->Get<CanvasGroup>();
        if (!group || !group->IsEnabled())
            continue;
        if (!function(*group))
            return false;
        if (group->IgnoresParents())
            break;
    }
    return true;
}

} // namespace

REGISTER_COMPONENT(CanvasGroup);

void CanvasGroup::SetAlpha(float alpha)
{
    _alpha = Clamp01(alpha);
}

float CanvasGroup::AlphaOf(const Node& node)
{
    float alpha = 1;
    ForEachGroupAbove(node, [&alpha](const CanvasGroup& group) { return (alpha *= group.Alpha()) > 0; });
    return alpha;
}

bool CanvasGroup::IsInteractable(const Node& node)
{
    return ForEachGroupAbove(node, [](const CanvasGroup& group) { return group.IsInteractable(); });
}

bool CanvasGroup::CatchesTouches(const Node& node)
{
    return ForEachGroupAbove(node, [](const CanvasGroup& group) { return group.CatchesTouches(); });
}

} // namespace Engine
