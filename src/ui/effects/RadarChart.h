#pragma once

#include "engine/graphics/Image.h"

#include <vector>

// A filled polygon with one corner per value: the first straight up, the others clockwise. The picture's lower edge
// lies in the middle and its upper edge along the rim.
class RadarChart : public Image {
public:
    // Fractions of half the chart's size.
    const std::vector<float>& Values() const { return _values; }

    // `newValues` has at least one for each axis.
    Task<> AnimateAsync(std::vector<float> newValues, float time);

protected:
    void OnBuildMesh(Mesh& mesh) override;

private:
    Setting<std::vector<float>> _values{this, "_values"};
};
