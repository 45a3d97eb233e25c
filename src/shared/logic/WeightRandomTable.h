#pragma once

#include <functional>
#include <stdexcept>
#include <vector>

#include "core/Random.h"

namespace Shared::Logic {

template <class T> class WeightRandomTable {
public:
    // Throws when the weights add up to more than an int holds.
    WeightRandomTable(std::vector<T> objects, std::vector<int> weights)
        : _objects(std::move(objects)), _weights(std::move(weights))
    {
        for (const int weight : _weights) {
            if (__builtin_add_overflow(_totalWeight, weight, &_totalWeight))
                throw std::overflow_error("The sum of the weights is too large");
        }
    }

    int TotalWeight() const { return _totalWeight; }

    // Throws when all weights are 0.
    T Get(Random& random) const
    {
        int rest = random.Int(0, _totalWeight);
        std::size_t index = 0;
        while (rest >= _weights.at(index))
            rest -= _weights[index++];
        return _objects.at(index);
    }

private:
    std::vector<T> _objects;
    std::vector<int> _weights;
    int _totalWeight = 0;
};

namespace WeightRandomTableExtensions {

template <class T> WeightRandomTable<T> CreateWeightRandomTable(std::vector<T> objects, std::vector<int> weights)
{
    return {std::move(objects), std::move(weights)};
}

auto CreateWeightRandomTable(const auto& items, auto objectOf, auto weightOf)
{
    std::vector<std::remove_cvref_t<decltype(std::invoke(objectOf, *std::begin(items)))>> objects;
    std::vector<int> weights;
    for (const auto& item : items) {
        objects.push_back(std::invoke(objectOf, item));
        weights.push_back(std::invoke(weightOf, item));
    }
    return CreateWeightRandomTable(std::move(objects), std::move(weights));
}

} // namespace WeightRandomTableExtensions

} // namespace Shared::Logic
