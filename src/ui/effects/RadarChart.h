#pragma once

#include "engine/graphics/Image.h"

#include <vector>

// A filled polygon with one corner for each value. The first corner is at the top, and the others follow clockwise. The
// picture is bent into a circle: its lower edge becomes the centre, and its upper edge becomes the rim.
class RadarChart : public Image {
public:
    // The distance of each corner from the centre. With 1, the corner is on the edge of the chart.
    const std::vector<float>& Values() const { return _values; }

    // Moves the corners to `newValues` within `time` seconds. There must be a value for each corner.
    Task<> AnimateAsync(std::vector<float> newValues, float time);

protected:
    void OnBuildMesh(Mesh& mesh) override;

private:
    Setting<std::vector<float>> _values{this, "_values"};
};
