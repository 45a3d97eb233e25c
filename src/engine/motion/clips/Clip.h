#pragma once

#include "engine/layout/LayoutError.h"
#include "engine/motion/Ease.h"

#include <array>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

class Node;
struct XmlElement;

// What a clip does at its end. Only one that plays once ever finishes.
enum class ClipEnding { Once, Loop, Swing, Hold };

const EnumTable& DescribeEnum(ClipEnding);

// Up to four numbers: a place, a size, a colour, or 0 and 1 for a switch.
using ClipNumbers = std::array<float, 4>;

// The keys of one property of one node.
struct ClipCurve {
    struct Key {
        float time;
        std::string text;
        ClipNumbers numbers;
        Ease ease;
    };

    ClipNumbers NumbersAt(float time) const;

    // For what changes in steps: the last key that has been reached, else the first.
    const Key& KeyAt(float time) const;

    std::string target;
    std::string property;
    std::vector<Key> keys;
    bool isNumeric = true;
    SourceLine source;
};

// A call of an Operation at a certain time, from a clip or a timeline.
struct TimedCall {
    // Logs when no component of the node has the operation.
    void CallOn(const Node& node) const;

    float time = 0;
    std::string operation;
    std::string value;
    SourceLine source;
};

// Curves on properties of nodes, and events. content/clips/README.md tells how they are written.
struct Clip {
    // Throws LayoutError.
    static Clip Read(const XmlElement& element);

    // Where in the curves a time of playing lies, which for a loop goes on counting.
    float TimeInside(float time) const;

    // The events that playing passes on its way from one time to another, in that order. The start of the way counts,
    // its end only when `endsThere`.
    std::vector<const TimedCall*> EventsPassed(float from, float to, bool endsThere) const;

    std::string name;
    float length = 0;
    ClipEnding ending = ClipEnding::Once;
    int layer = 0;
    std::vector<ClipCurve> curves;
    std::vector<TimedCall> events;
};

// A node by its path below `root`, whose first name may lie at any depth; the root itself for no path.
Node* FindMotionTarget(Node& root, std::string_view path);

} // namespace Engine
