#pragma once

#include "engine/math/Box.h"
#include "engine/math/Color.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// The description of a puppet: a figure whose parts lie on meshes, which are bent by named values such as "headTurn".
// content/art/model/README.md describes the file. Positions are in the file's units, with y downwards. The members
// `value` and `leader` are indices into the list `values`, `joint` is an index into `joints`, and `clip` is an index
// into `parts`.
struct PuppetData {
    struct Value {
        std::string name;
        float low = 0;
        float high = 0;
        float rest = 0;
    };

    // A curve, given by pairs of an input and an output, which are sorted by input. `value` is the index of one of the
    // puppet's values. In Part::fades, the curve turns this value into an opacity. In Motion::curves, the curve turns
    // the time in seconds into a number that is added to this value.
    struct Graph {
        std::size_t value = 0;
        std::vector<Vector2> keys;
    };

    struct Joint {
        std::string name;
        Vector2 pivot;
        std::size_t value = 0;
        float degrees = 0; // how far the joint turns clockwise when its value grows by 1
    };

    struct Hold {
        std::size_t joint = 0;
        // How far each point turns with the joint, from 0 to 1. Empty when all points turn fully.
        std::vector<float> weights;
    };

    struct Move {
        struct Axis {
            std::size_t value = 0;
            // The levels of the value for which `shapes` tells where the points are. Between these levels, the points
            // move along a line if there are two levels, and along a parabola if there are three.
            std::vector<float> keys;
        };

        std::vector<Axis> axes;
        // One shape for each combination of the axes' keys. The shapes are in the order of nested loops over the keys,
        // with the last axis in the innermost loop. A shape holds an offset for each point, or is empty when no point
        // moves.
        std::vector<std::vector<Vector2>> shapes;
    };

    struct Part {
        std::string name;
        int columns = 0;
        int rows = 0;
        Box box;
        // The part of the texture that is drawn in `box`. (0, 0) is the top left corner of the texture, and (1, 1) its
        // bottom right corner.
        Box picture;
        std::vector<Vector2> points;
        std::optional<std::size_t> clip;
        std::vector<Graph> fades; // opacities that depend on the puppet's values; the part's opacity is their product
        std::vector<Move> moves;
        std::vector<Hold> holds;
    };

    struct Motion {
        std::string name;
        float seconds = 0;
        bool loops = false;
        std::vector<Graph> curves; // each adds something to one of the puppet's values in the course of the motion
    };

    struct Expression {
        std::string name;
        std::vector<float> values;
    };

    // Makes a value swing all the time, whatever motion is played. For example, the puppet breathes.
    struct Sway {
        std::size_t value = 0;
        float amount = 0;
        float seconds = 0;
    };

    struct Gaze {
        std::size_t value = 0;
        Vector2 gain;
        float quickness = 0;
    };

    // Makes a value swing after another one, such as the hair after the head. A simulated spring follows the value
    // `leader`. How far the spring is ahead of `leader` is multiplied by `gain` and added to `value`. While the spring
    // lags behind, this number is negative.
    struct Follower {
        std::size_t value = 0;
        std::size_t leader = 0;
        float gain = 0;
        float frequency = 0;
        float damping = 0;
    };

    // Reads a puppet's file. Throws std::runtime_error, whose text names the faulty line. May be called from any
    // thread.
    static PuppetData Parse(std::string_view text);

    // Converts a position of the file into the space of the puppet's node.
    Vector2 ToLocal(Vector2 place) const { return Vector2{place.x - origin.x, origin.y - place.y} / unit; }

    Vector2 origin;
    float unit = 1; // how many units of the file make one unit of the world
    // The colours of the light that falls on the figure. The puppet's texture does not contain this light, so the code
    // that shows the puppet has to add it.
    Color mainLight = Color::Clear;
    Color backLight = Color::Clear;

    std::vector<Value> values;
    std::vector<Joint> joints;
    std::vector<Part> parts; // from back to front
    std::vector<Motion> motions;
    std::vector<Expression> expressions;
    std::vector<Sway> sways;
    std::vector<Gaze> gazes;
    std::vector<std::size_t> blinkValues;
    std::vector<std::size_t> speechValues;
    std::vector<Follower> followers;
};

} // namespace Engine
