#pragma once

#include <functional>
#include <optional>

#include "core/Date.h"

// A row that is current from one date to another. The two are members, or functions that work them out.
template <class Row>
concept ITermMaster = requires(const Row* row) {
    Date(std::invoke(&Row::StartDate, row));
    Date(std::invoke(&Row::EndDate, row));
};

namespace ITermMasterExtensions {

// Both ends are included. Without a time, it is asked of now.
bool IsValidTerm(Date start, Date end, std::optional<Date> time = {});

template <ITermMaster Row> bool IsValidTerm(const Row* row, std::optional<Date> time = {})
{
    return IsValidTerm(std::invoke(&Row::StartDate, row), std::invoke(&Row::EndDate, row), time);
}

} // namespace ITermMasterExtensions
