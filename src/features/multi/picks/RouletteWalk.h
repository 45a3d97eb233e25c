#pragma once

#include <optional>
#include <vector>

// The way of a roulette's cursor over the members' picks: ever slower, until it rests on the one that was decided.
class RouletteWalk {
public:
    // The places that it visits, in the order of 0 1 3 2, which is a circle in a square of four.
    RouletteWalk(const std::vector<bool>& takesPart, int decided);

    struct Step {
        float Wait = 0; // before it
        int Place = 0;
    };

    // Nothing once it rests. Without places there is nothing to walk over.
    std::optional<Step> Next();

private:
    std::vector<int> _order;
    int _decided = 0;
    float _duration = 0;
    int _steps = 0;
    int _place = 0;
    float _elapsed = 0;
};
