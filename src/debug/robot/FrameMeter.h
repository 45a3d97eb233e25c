#pragma once

// Measures how much processor time the main thread takes for the game's updates, in each frame for which `counts`
// returns true. It measures from the end of FrameStep::Clock to the end of FrameStep::Layout. So drawing, the
// rectangles and text meshes that are made for it, and the mixing of sound are left out. Other programs that keep the
// machine busy do not change the result, because only the thread's own processor time counts.
class FrameMeter : public Owner {
public:
    explicit FrameMeter(std::function<bool()> counts);

    // Returns for example "frame ms median 0.31 p99 0.62 worst 1.9".
    std::string Report() const;

private:
    double _startMs = 0;
    std::vector<double> _framesMs;
};
