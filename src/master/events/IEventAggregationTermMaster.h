#pragma once

#include "core/Date.h"

// When points are collected, counted and announced. Events have these dates, and so do aggregations with a period of
// their own.
struct IEventAggregationTermMaster {
    Date StartDate;
    Date ReceptionCloseDate;
    Date RankFixStartDate;
    Date ResultAnnouncementDate;

    template <class Row> static IEventAggregationTermMaster Of(const Row* row)
    {
        return {row->StartDate, row->ReceptionCloseDate, row->RankFixStartDate, row->ResultAnnouncementDate};
    }
};
