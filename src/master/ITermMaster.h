#pragma once

#include <functional>
#include <optional>

#include "core/Date.h"

// A row that is valid from its StartDate to its EndDate. Each of these can be a member, or a function that calculates
// the date.
template <class Row>
concept ITermMaster = requires(const Row* row) {
    Date(std::invoke(&Row::StartDate, row));
    Date(std::invoke(&Row::EndDate, row));
};

namespace ITermMasterExtensions {

// Whether `time` lies in the term from `start` to `end`, both included. Without `time`, uses the present time.
bool IsValidTerm(Date start, Date end, std::optional<Date> time = {});

template <ITermMaster Row> bool IsValidTerm(const Row* row, std::optional<Date> time = {})
{
    return IsValidTerm(std::invoke(&Row::StartDate, row), std::invoke(&Row::EndDate, row), time);
}

} // namespace ITermMasterExtensions
