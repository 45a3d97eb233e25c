#include "engine/widgets/KeyTargets.h"

#include "engine/canvas/Rect.h"
#include "engine/input/Picking.h"
#include "engine/layout/EnterMark.h"
#include "engine/layout/NextMark.h"
#include "engine/motion/LoopListBase.h"
#include "engine/scene/Scenes.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/NearestTowards.h"
#include "engine/widgets/ScrollView.h"
#include "engine/widgets/Toggle.h"

namespace Engine {
namespace {

// Returns the box by which an arrow key finds the widget. This is usually the widget's own box. But if the widget is
// alone in its cell of a LoopList, and the focus is outside this list, the arrow key finds the list as a whole. The box
// is then that of the list.
Box BoxFor(const Selectable& widget, const Selectable& start, const std::vector<Ref<Selectable>>& widgets)
{
    const auto cell = widget.GetNode()->FindAbove<LoopCellBase>();
    const auto list = cell ? cell->GetNode()->FindAbove<LoopListBase>() : nullptr;
    const auto sharesCell = [&](const Ref<Selectable>& other) {
        return other.Get() != &widget && other->IsWithin(*cell->GetNode());
    };
    const bool isWholeList = list && !start.IsWithin(*list->GetNode()) && std::ranges::none_of(widgets, sharesCell);
    return (isWholeList ? list->GetRect() : widget.GetRect())->WorldBounds();
}

// If no handler takes an Enter, it presses the widget with the highest rank on the screen. KeyFocus decides what
// happens when several widgets have this rank.
enum class EnterRank {
    None,
    Switch, // a toggle that is off, and that the layout marks as `next`
    Marked, // a button that the layout marks as `next`
    Main,   // a main button, see EnterMark
};

EnterRank EnterRankOf(const Ref<Selectable>& widget)
{
    if (!widget->IsInteractable())
        return EnterRank::None;
    if (widget->GetNode()->Get<EnterMark>())
        return EnterRank::Main;
    if (!widget->GetNode()->Get<NextMark>())
        return EnterRank::None;
    if (widget.As<Button>())
        return EnterRank::Marked;
    const auto toggle = widget.As<Toggle>();
    return toggle && !toggle->IsOn() ? EnterRank::Switch : EnterRank::None;
}

} // namespace

bool KeyTargets::IsInSight(const Component& component)
{
    return ReachablePoint(*component.GetNode()).has_value();
}

bool KeyTargets::IsWithinReach(const Selectable& widget)
{
    if (!widget.IsActiveAndEnabled() || !widget.IsInteractable() || !widget.IsFocusable())
        return false;
    const auto cell = widget.GetNode()->FindAbove<LoopCellBase>();
    return (!cell || cell->IsInTheMiddle())
           && (IsInSight(widget)
               || std::ranges::any_of(ViewsAround(widget), [](auto& view) { return IsInSight(*view); }));
}

std::vector<Ref<Selectable>> KeyTargets::WithinReach()
{
    auto widgets = FindEverywhere<Selectable>();
    std::erase_if(widgets, [](const Ref<Selectable>& widget) { return !IsWithinReach(*widget); });
    return widgets;
}

std::vector<Ref<ScrollView>> KeyTargets::ViewsAround(const Selectable& widget)
{
    std::vector<Ref<ScrollView>> views;
    for (Ref<Node> node = widget.GetNode(); node; node = node->Parent())
        if (const auto view = node->Get<ScrollView>())
            views.push_back(view);
    return views;
}

Ref<Selectable> KeyTargets::InTurnAfter(Ref<Selectable> start, bool backwards)
{
    auto widgets = WithinReach();
    if (widgets.empty())
        return nullptr;
    if (backwards)
        std::ranges::reverse(widgets);
    auto place = std::ranges::find(widgets, start);
    return place == widgets.end() || ++place == widgets.end() ? widgets.front() : *place;
}

Ref<Selectable> KeyTargets::NextTowards(Ref<Selectable> start, Vector2 direction)
{
    const auto views = ViewsAround(*start);
    Box from = start->GetRect()->WorldBounds();
    for (const Ref<ScrollView>& view : views) {
        const Box seen = view->Viewport()->WorldBounds();
        from = from.Moved(Min({}, seen.Max() - from.Min()) + Max({}, seen.Min() - from.Max()));
    }
    auto widgets = WithinReach();
    std::erase_if(widgets, [&views](const Ref<Selectable>& widget) {
        const auto isInside = [&](const Ref<ScrollView>& view) { return widget->IsWithin(*view->GetNode()); };
        return !IsInSight(*widget) && std::ranges::none_of(views, isInside);
    });
    std::vector<Box> boxes;
    for (const Ref<Selectable>& widget : widgets)
        boxes.push_back(BoxFor(*widget, *start, widgets));
    const auto nearest = NearestTowards(from, direction, boxes);
    return nearest ? widgets[*nearest] : nullptr;
}

std::vector<Ref<Selectable>> KeyTargets::ForEnter()
{
    std::vector<Ref<Selectable>> targets;
    EnterRank highest = EnterRank::Switch;
    for (const Ref<Selectable>& widget : FindEverywhere<Selectable>()) {
        const EnterRank rank = EnterRankOf(widget);
        if (rank < highest || !widget->IsActiveAndEnabled() || !IsInSight(*widget))
            continue;
        if (std::exchange(highest, rank) != rank)
            targets.clear();
        targets.push_back(widget);
    }
    return targets;
}

} // namespace Engine
