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

// What a clip does at its end: stop, start again, play backwards and then forwards again, or go on showing its last
// pose. Only `Once` ever finishes; the others play until they are stopped, unless their length is 0.
enum class ClipEnding { Once, Loop, Swing, Hold };

const EnumTable& DescribeEnum(ClipEnding);

// The value of a property, as up to four numbers: a position, a size, a colour, or 0 or 1 for a switch.
using ClipNumbers = std::array<float, 4>;

// How one property of one node changes over time, given by keys.
struct ClipCurve {
    struct Key {
        float time;
        std::string text;
        ClipNumbers numbers;
        Ease ease;
    };

    ClipNumbers NumbersAt(float time) const;

    // The last key that has been reached at this time, or else the first one. For properties that change in steps, such
    // as a text.
    const Key& KeyAt(float time) const;

    std::string target;
    std::string property;
    std::vector<Key> keys;
    bool isNumeric = true;
    SourceLine source;
};

// A call of an Operation at a certain time, from a clip or a timeline.
struct TimedCall {
    // Logs an error when no component of the node has the operation.
    void CallOn(const Node& node) const;

    float time = 0;
    std::string operation;
    std::string value;
    SourceLine source;
};

// An animation. Its curves change properties of nodes, and its events call operations. content/clips/README.md
// describes how clips are written.
struct Clip {
    // Throws LayoutError when the element is not a valid clip.
    static Clip Read(const XmlElement& element);

    // Converts a time that goes on growing while the clip repeats, such as ClipState::time, into a time between 0 and
    // the clip's length.
    float TimeInside(float time) const;

    // Returns the events that are passed when the clip is played from the time `from` to the time `to`, in the order in
    // which they are passed. When the clip is played backwards, `to` is less than `from`. An event exactly at `from` is
    // included, but one exactly at `to` only if `endsThere` is true.
    std::vector<const TimedCall*> EventsPassed(float from, float to, bool endsThere) const;

    std::string name;
    float length = 0;
    ClipEnding ending = ClipEnding::Once;
    int layer = 0;
    std::vector<ClipCurve> curves;
    std::vector<TimedCall> events;
};

// Finds a node by a path of names, such as "title/icon". The first name may be at any depth below `root`. An empty path
// gives `root` itself. Null when there is no such node.
Node* FindMotionTarget(Node& root, std::string_view path);

} // namespace Engine
