#pragma once

#include "engine/math/Box.h"
#include "engine/math/Color.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// A figure whose parts lie on meshes that named values bend, as content/art/model/README.md describes its file.
// Places are in the file's units, with y downwards. `value`, `joint` and `clip` are indices into the lists here.
struct PuppetData {
    struct Value {
        std::string name;
        float low = 0;
        float high = 0;
        float rest = 0;
    };

    // Pairs of an input and an output, by rising input.
    struct Graph {
        std::size_t value = 0;
        std::vector<Vector2> keys;
    };

    struct Joint {
        std::string name;
        Vector2 pivot;
        std::size_t value = 0;
        float degrees = 0; // clockwise, for each unit of the value
    };

    struct Hold {
        std::size_t joint = 0;
        std::vector<float> weights; // how far each point follows; empty when all do so wholly
    };

    struct Move {
        struct Axis {
            std::size_t value = 0;
            std::vector<float> keys; // two are joined by a line, three by a parabola
        };

        std::vector<Axis> axes;
        // For each combination of keys, the last axis fastest, an offset for each point; empty when none moves.
        std::vector<std::vector<Vector2>> shapes;
    };

    struct Part {
        std::string name;
        int columns = 0;
        int rows = 0;
        Box box;
        Box picture; // where the box lies in the texture, as fractions from its top left corner
        std::vector<Vector2> points;
        std::optional<std::size_t> clip;
        std::vector<Graph> fades; // opacities by a value, which multiply
        std::vector<Move> moves;
        std::vector<Hold> holds;
    };

    struct Motion {
        std::string name;
        float seconds = 0;
        bool loops = false;
        std::vector<Graph> curves; // what is added to a value, by the second
    };

    struct Expression {
        std::string name;
        std::vector<float> values;
    };

    // Goes on whatever else is played, like breath.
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

    // Hangs on its leader by a spring, and shows how far it lags.
    struct Follower {
        std::size_t value = 0;
        std::size_t leader = 0;
        float gain = 0;
        float frequency = 0;
        float damping = 0;
    };

    // Throws std::runtime_error, which names the line. Usable from any thread.
    static PuppetData Parse(std::string_view text);

    // From a place of the file into the space of the puppet's node.
    Vector2 ToLocal(Vector2 place) const { return Vector2{place.x - origin.x, origin.y - place.y} / unit; }

    Vector2 origin;
    float unit = 1; // how many of the file's units make one of the world
    // What the figure is to be lit with. Its pictures are unlit.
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
