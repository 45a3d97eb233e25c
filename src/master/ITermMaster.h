#pragma once

#include <functional>
#include <optional>

#include "core/Date.h"

// A row that is valid from its StartDate to its EndDate. In most tables these two are members, in others functions that
// calculate the dates.
template <class Row>
concept ITermMaster = requires(const Row* row) {
    Date(std::invoke(&Row::StartDate, row));
    Date(std::invoke(&Row::EndDate, row));
};

namespace ITermMasterExtensions {

// Whether `time` lies in the term from `start` to `end`, both included. Without `time`, asks for the present time.
bool IsValidTerm(Date start, Date end, std::optional<Date> time = {});

template <ITermMaster Row> bool IsValidTerm(const Row* row, std::optional<Date> time = {})
{
    return IsValidTerm(std::invoke(&Row::StartDate, row), std::invoke(&Row::EndDate, row), time);
}

} // namespace ITermMasterExtensions
