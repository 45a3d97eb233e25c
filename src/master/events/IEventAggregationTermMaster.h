#pragma once

#include "core/Date.h"

// When points are gathered, counted and announced: the dates that an event has, and an aggregation with its own period.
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
