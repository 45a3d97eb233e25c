#pragma once

// Measures how much processor time the main thread needs for the game's updates in each frame, from the end of
// FrameStep::Clock to the end of FrameStep::Layout. Drawing and the mixing of sound are not included. Only frames for
// which `counts` returns true are measured. Other programs on the machine do not change the result.
class FrameMeter : public Owner {
public:
    explicit FrameMeter(std::function<bool()> counts);

    // Returns for example "frame ms median 0.31 p99 0.62 worst 1.9".
    std::string Report() const;

private:
    double _startMs = 0;
    std::vector<double> _framesMs;
};
