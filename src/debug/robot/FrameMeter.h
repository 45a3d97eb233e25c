#pragma once

// Measures the main thread's work in the frames in which a condition holds: from the game's first update to the last,
// so without drawing, the rectangles and text meshes made for it, and mixing. It counts processor time, which a busy
// machine does not add to.
class FrameMeter : public Owner {
public:
    explicit FrameMeter(std::function<bool()> counts);

    // "frame ms median 0.31 p99 0.62 worst 1.9"
    std::string Report() const;

private:
    double _startMs = 0;
    std::vector<double> _framesMs;
};
