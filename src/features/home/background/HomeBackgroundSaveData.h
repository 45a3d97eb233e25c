#pragma once

#include "features/home/background/HomeBackgroundView.h"
#include "framework/savedata/SaveData.h"

struct HomeBackgroundSaveData : Orvel::SaveData::SaveData<HomeBackgroundSaveData> {
    HomeBackgroundView::Mode Mode = HomeBackgroundView::Mode::Club;

    static const RecordTable<HomeBackgroundSaveData>& Describe();
};
