#pragma once

#include "shared/helpers/CommonTexts.h"

#include <functional>

// One choice of a group of filters: the label of its box, and what it lets through.
template <class T> struct FilterItem {
    using Predicate = std::function<bool(const T&)>;

    FilterItem(std::string name, Predicate isMatch) : Name(std::move(name)), IsMatch(std::move(isMatch)) {}
    FilterItem(CommonTextType name, Predicate isMatch) : FilterItem(GetText(name), std::move(isMatch)) {}

    std::string Name;
    Predicate IsMatch;
};
