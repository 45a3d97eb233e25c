#include "engine/motion/clips/ClipProperty.h"

#include "core/Numbers.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/Graphic.h"
#include "engine/scene/Node.h"

#include <map>
#include <optional>

namespace Engine {

namespace {

using Numbers = const ClipNumbers&;

Vector3 WithAxis(Vector3 vector, int axis, float value)
{
    vector[axis] = value;
    return vector;
}

const std::map<std::string_view, void (*)(Rect&, Numbers)>& PlaceSetters()
{
    static const std::map<std::string_view, void (*)(Rect&, Numbers)> setters{
        {"pos", [](Rect& rect, Numbers value) { rect.SetPosition({value[0], value[1]}); }},
        {"x", [](Rect& rect, Numbers value) { rect.SetX(value[0]); }},
        {"y", [](Rect& rect, Numbers value) { rect.SetY(value[0]); }},
        {"z", [](Rect& rect, Numbers value) { rect.SetLocalPosition(WithAxis(rect.LocalPosition(), 2, value[0])); }},
        {"size", [](Rect& rect, Numbers value) { rect.SetSizeDelta({value[0], value[1]}); }},
        {"width", [](Rect& rect, Numbers value) { rect.SetWidth(value[0]); }},
        {"height", [](Rect& rect, Numbers value) { rect.SetHeight(value[0]); }},
        {"scale", [](Rect& rect, Numbers value) { rect.SetScale({value[0], value[1], rect.Scale().z}); }},
        {"scaleX", [](Rect& rect, Numbers value) { rect.SetScale(WithAxis(rect.Scale(), 0, value[0])); }},
        {"scaleY", [](Rect& rect, Numbers value) { rect.SetScale(WithAxis(rect.Scale(), 1, value[0])); }},
        {"turn", [](Rect& rect, Numbers value) { rect.SetTurn(value[0]); }},
        {"turnX", [](Rect& rect, Numbers value) { rect.SetAngles(WithAxis(rect.Angles(), 0, value[0])); }},
        {"turnY", [](Rect& rect, Numbers value) { rect.SetAngles(WithAxis(rect.Angles(), 1, value[0])); }},
    };
    return setters;
}

// Moves the node relative to its resting position. When other code moves the node, its new position becomes the resting
// one.
ClipProperty Offset(Ref<Rect> rect)
{
    return {[rect, rest = Vector2(), written = std::optional<Vector2>()](Numbers value) mutable {
        if (rect->Position() != written)
            rest = rect->Position();
        written = rest + Vector2{value[0], value[1]};
        rect->SetPosition(*written);
    }};
}

ClipProperty Alpha(Node& node)
{
    const Ref<Graphic> graphic = node.Get<Graphic>();
    if (graphic && node.ChildCount() == 0 && !node.Get<CanvasGroup>())
        return {[graphic](Numbers value) { graphic->SetAlpha(Clamp01(value[0])); }};
    return {[group = node.GetOrAdd<CanvasGroup>()](Numbers value) { group->SetAlpha(value[0]); }};
}

template <class T>
bool BindIfSetting(ClipProperty& property, Ref<Component> holder, Field& field, T (*convert)(Numbers))
{
    auto* setting = dynamic_cast<Setting<T>*>(&field);
    if (!setting)
        return false;
    property.isSwitch = std::is_same_v<T, bool>;
    property.setNumbers = [holder, setting, convert](Numbers numbers) {
        if (const T value = convert(numbers); holder && value != setting->Get()) {
            *setting = value;
            holder->OnSettingChanged(*setting);
        }
    };
    return true;
}

ClipProperty OfSetting(Ref<Component> holder, Field& field)
{
    ClipProperty property;
    const auto bind = [&](auto convert) { return BindIfSetting(property, holder, field, +convert); };
    const bool takesNumbers = bind([](Numbers value) { return value[0]; })
                              || bind([](Numbers value) { return RoundToInt(value[0]); })
                              || bind([](Numbers value) { return value[0] >= 0.5f; })
                              || bind([](Numbers value) { return Vector2{value[0], value[1]}; })
                              || bind([](Numbers value) { return Vector3(value[0], value[1], value[2]); })
                              || bind([](Numbers value) { return Color{value[0], value[1], value[2], value[3]}; });
    if (!takesNumbers) {
        property.setText = [holder, &field, shown = std::optional<std::string>()](const std::string& text) mutable {
            if (holder && shown != text)
                field.SetFromText(*(shown = text));
        };
    }
    return property;
}

} // namespace

ClipProperty ClipProperty::Of(Node& node, std::string_view name)
{
    if (const auto found = PlaceSetters().find(name); found != PlaceSetters().end())
        return {[rect = node.GetRect(), set = found->second](Numbers value) { set(*rect, value); }};
    if (name == "offset")
        return Offset(node.GetRect());
    if (name == "alpha")
        return Alpha(node);
    if (name == "active")
        return {.setNumbers = [own = Ref(&node)](Numbers value) { own->SetActive(value[0] >= 0.5f); },
                .isSwitch = true};
    for (Component* component : node.ComponentList()) {
        if (Field* field = component->FindField(name); field && field->TakesText())
            return OfSetting(component, *field);
    }
    return {};
}

} // namespace Engine
