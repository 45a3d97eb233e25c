#pragma once

// Returns the value that `percent` % of the values do not exceed; 0 when there are no values.
inline double Percentile(std::vector<double> values, std::size_t percent)
{
    std::ranges::sort(values);
    return values.empty() ? 0 : values[(values.size() - 1) * percent / 100];
}
