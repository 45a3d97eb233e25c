#pragma once

#include <optional>
#include <vector>

// Moves the cursor of a roulette over the songs of a room's members. It gets slower and slower, until it stops at the
// song that was decided.
class RouletteWalk {
public:
    // `takesPart` tells for each place in the room whether the cursor visits it, and `decided` is the place where the
    // cursor stops. The places form a square with two rows, around which the cursor moves in the order 0, 1, 3, 2.
    RouletteWalk(const std::vector<bool>& takesPart, int decided);

    struct Step {
        float Wait = 0; // in seconds, before the cursor moves to Place
        int Place = 0;
    };

    // Returns nothing once the cursor has stopped, or if there is no place for it to visit.
    std::optional<Step> Next();

private:
    std::vector<int> _order;
    int _decided = 0;
    float _duration = 0;
    int _steps = 0;
    int _place = 0;
    float _elapsed = 0;
};
