#include "engine/layout/NodeAttributes.h"

#include "engine/canvas/Rect.h"
#include "engine/canvas/SizeLimits.h"
#include "engine/layout/EnterMark.h"
#include "engine/layout/NextMark.h"
#include "engine/scene/Layers.h"

namespace Engine {
namespace {

struct Anchoring {
    Vector2 min;
    Vector2 max;
    Vector2 pivot;
};

bool IsNumeric(std::string_view text)
{
    return text.find_first_not_of("0123456789.- ") == text.npos;
}

// Reads "0 1", "top left" or "center" as a point of a rectangle. (0, 0) is its bottom left corner, (1, 1) its top right
// one.
Vector2 ParsePoint(std::string_view text)
{
    if (IsNumeric(text))
        return ParsedSetting<Vector2>(text);
    std::array<std::optional<float>, 2> point;
    const auto words = WordsOf(text);
    for (const std::string_view word : words) {
        if (word == "center" || word == "middle")
            continue;
        const bool isSideways = word == "left" || word == "right";
        std::optional<float>& fraction = point[isSideways ? 0 : 1];
        if (fraction || words.size() > 2 || (!isSideways && word != "top" && word != "bottom"))
            throw FieldError(fmt::format("'{}' is not a side, a corner or the center", text));
        fraction = word == "right" || word == "top" ? 1 : 0;
    }
    return {point[0].value_or(0.5f), point[1].value_or(0.5f)};
}

Anchoring ParseAnchoring(std::string_view text)
{
    static const std::map<std::string_view, Anchoring> spans{
        {"top", {{0, 1}, {1, 1}, {0.5f, 1}}},          {"bottom", {{0, 0}, {1, 0}, {0.5f, 0}}},
        {"left", {{0, 0}, {0, 1}, {0, 0.5f}}},         {"right", {{1, 0}, {1, 1}, {1, 0.5f}}},
        {"row", {{0, 0.5f}, {1, 0.5f}, {0.5f, 0.5f}}}, {"column", {{0.5f, 0}, {0.5f, 1}, {0.5f, 0.5f}}},
    };
    if (const auto span = spans.find(text); span != spans.end())
        return span->second;
    if (IsNumeric(text)) {
        if (const std::vector<float> numbers = ParseNumbers(text); numbers.size() == 4)
            return {{numbers[0], numbers[1]}, {numbers[2], numbers[3]}, {0.5f, 0.5f}};
    }
    const Vector2 point = ParsePoint(text);
    return {point, point, point};
}

void SetSide(Rect& rect, Anchoring& anchoring, int axis, std::string_view text)
{
    if (text == "auto") {
        rect.SetSizing(axis, Sizing::Content);
    } else if (text == "fill") {
        rect.SetSizing(axis, Sizing::Fill);
        anchoring.min[axis] = 0;
        anchoring.max[axis] = 1;
    } else {
        rect.SetSizeDelta(axis, ParsedSetting<float>(text));
    }
}

Vector3 ParseScale(std::string_view text)
{
    Vector3 scale = ParsedSetting<Vector3>(text);
    if (WordsOf(text).size() == 2)
        scale.z = 1;
    return scale;
}

Vector3 ParseTurn(std::string_view text)
{
    return WordsOf(text).size() == 3 ? ParsedSetting<Vector3>(text) : Vector3(0, 0, ParsedSetting<float>(text));
}

template <class Function> bool With(const NodePlan& plan, std::string_view name, Function function)
{
    const PlannedAttribute* attribute = plan.Find(name);
    if (attribute)
        plan.RethrowWithLine(*attribute, [&] { function(std::string_view(attribute->value)); });
    return attribute;
}

void ApplyPlace(Rect& rect, const NodePlan& plan)
{
    const bool saysWhere = plan.Find("pos") || plan.Find("width") || plan.Find("height");
    Anchoring anchoring{{0, 0}, {1, 1}, {0.5f, 0.5f}};
    if (saysWhere)
        anchoring.min = anchoring.max = anchoring.pivot;
    const bool isAnchored = With(plan, "anchor", [&](auto text) { anchoring = ParseAnchoring(text); });
    With(plan, "width", [&](auto text) { SetSide(rect, anchoring, 0, text); });
    With(plan, "height", [&](auto text) { SetSide(rect, anchoring, 1, text); });
    With(plan, "pivot", [&](auto text) { anchoring.pivot = ParsePoint(text); });
    rect.SetAnchors(anchoring.min, anchoring.max);
    rect.SetPivot(anchoring.pivot);

    const bool isStretched = With(plan, "stretch", [&](auto text) { rect.Stretch(ParsedSetting<Margins>(text)); });
    rect.SetFree(isAnchored || isStretched);
    With(plan, "pos", [&](auto text) {
        if (WordsOf(text).size() < 2)
            throw FieldError("expected x and y");
        rect.Move(ParsedSetting<Vector3>(text));
    });
    With(plan, "scale", [&](auto text) { rect.SetScale(ParseScale(text)); });
    With(plan, "turn", [&](auto text) { rect.SetAngles(ParseTurn(text)); });
    if (plan.tag == "World")
        rect.SetStartsWorld(true);
}

} // namespace

void ApplyNodeAttributes(Node& node, const NodePlan& plan)
{
    ApplyPlace(*node.GetRect(), plan);
    With(plan, "layer", [&](auto text) { node.SetLayer(LayerNamed(text)); });
    With(plan, "tag", [&](auto text) { node.SetTag(std::string(text)); });
    With(plan, "slot", [](auto text) { ParsedSetting<bool>(text); });
    With(plan, "flex", [&](auto text) { node.GetOrAdd<SizeLimits>()->SetFlex(ParsedSetting<float>(text)); });
    With(plan, "minSize", [&](auto text) { node.GetOrAdd<SizeLimits>()->SetMinSize(ParsedSetting<Vector2>(text)); });
    With(plan, "maxSize", [&](auto text) { node.GetOrAdd<SizeLimits>()->SetMaxSize(ParsedSetting<Vector2>(text)); });
    With(plan, "enter", [&](auto text) {
        // With enter="paused", the button ignores the first quick presses of Enter, so that a player who skips an
        // animation with Enter does not press the button by accident. Players press about this many times in one to two
        // seconds. See EnterMark.
        constexpr int EntersToIgnore = 6;
        if (const bool isPaused = text == "paused"; isPaused || ParsedSetting<bool>(text))
            node.GetOrAdd<EnterMark>()->EntersToIgnore = isPaused ? EntersToIgnore : 0;
    });
    With(plan, "next", [&](auto text) {
        if (text != "no")
            node.GetOrAdd<NextMark>()->SetText(text == "yes" ? std::string() : std::string(text));
    });
}

bool StartsActive(const NodePlan& plan)
{
    bool isActive = true;
    With(plan, "active", [&](auto text) { isActive = ParsedSetting<bool>(text); });
    return isActive;
}

} // namespace Engine
