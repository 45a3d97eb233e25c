#pragma once

#include "shared/helpers/CommonTexts.h"

#include <functional>

// One filter of a group: the label of its check box, and which items it lets through.
template <class T> struct FilterItem {
    using Predicate = std::function<bool(const T&)>;

    FilterItem(std::string name, Predicate isMatch) : Name(std::move(name)), IsMatch(std::move(isMatch)) {}
    FilterItem(CommonTextType name, Predicate isMatch) : FilterItem(GetText(name), std::move(isMatch)) {}

    std::string Name;
    Predicate IsMatch;
};
