#pragma once

#include "tools/compose/score/Words.h"

namespace Compose {

// The named values of a voice or of the mix, such as "cut=900 wave=saw eq=400/-3/1".
class Knobs {
public:
    // `known` lists the names that are allowed, separated by blanks. Throws when there is another name.
    void Set(std::span<const std::string> assignments, std::string_view known);
    void SetDefault(const std::string& name, const std::string& value) { _values.emplace(name, value); }

    bool Has(std::string_view name) const { return _values.contains(name); }
    bool IsOn(std::string_view name) const { return Number(name, 0) > 0; }
    std::string Text(std::string_view name, std::string_view otherwise) const;
    float Number(std::string_view name, float otherwise) const;
    int Whole(std::string_view name, int otherwise) const;

    // Returns the numbers of a value such as "400/-3/1". Numbers that are missing at the end are taken from
    // `otherwise`.
    template <std::size_t Count>
    std::array<float, Count> Numbers(std::string_view name, std::array<float, Count> otherwise) const
    {
        Fill(name, otherwise);
        return otherwise;
    }

private:
    void Fill(std::string_view name, std::span<float> numbers) const;

    std::map<std::string, std::string, std::less<>> _values;
};

} // namespace Compose
