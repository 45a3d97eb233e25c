#pragma once

#include <functional>
#include <optional>

#include "core/Date.h"

// A row that is valid from its StartDate to its EndDate. These are members, or functions that work the dates out.
template <class Row>
concept ITermMaster = requires(const Row* row) {
    Date(std::invoke(&Row::StartDate, row));
    Date(std::invoke(&Row::EndDate, row));
};

namespace ITermMasterExtensions {

// Whether `time` lies between the two dates, which both belong to the term. Without `time`, whether now does.
bool IsValidTerm(Date start, Date end, std::optional<Date> time = {});

template <ITermMaster Row> bool IsValidTerm(const Row* row, std::optional<Date> time = {})
{
    return IsValidTerm(std::invoke(&Row::StartDate, row), std::invoke(&Row::EndDate, row), time);
}

} // namespace ITermMasterExtensions
